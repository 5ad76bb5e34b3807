namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>Straight lines between shared points, in layers of one colour each. Only what is set when a frame ends is drawn.</summary>
sealed class LineMesh : Component
{
    const float Width = 0.45f;

    readonly SortedDictionary<int, (int From, int To)[]> _layers = [];
    SceneObject? _lines;
    bool _isStale;

    /// <summary>One for each layer.</summary>
    public IReadOnlyList<Colour> Colours { get; set; } = [];

    public IReadOnlyList<Vector3> Vertices { get; set; } = [];

    public void SetLines(int layer, IEnumerable<(int, int)> lines) => (_layers[layer], _isStale) = ([.. lines], true);

    protected override void OnLateUpdate()
    {
        if (!_isStale)
            return;
        _isStale = false;
        _lines?.Destroy();
        _lines = Object.Child("Lines");
        foreach ((int layer, (int From, int To)[] lines) in _layers)
        {
            foreach ((int from, int to) in lines)
            {
                LineView line = _lines.Add<LineView>();
                (line.Colour, line.Width) = (Colours[layer], Width);
                line.Points.AddRange(Vertices[from], Vertices[to]);
            }
        }
    }
}
