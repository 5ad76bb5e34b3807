namespace Engine;

/// <summary>What a search for a way has found. Hand the same one to search after search, and none makes garbage.</summary>
public sealed class WalkPath
{
    /// <summary>A point that makes the way longer by less than this, in metres, is no corner.</summary>
    const float LeastDetour = 1e-4f;

    /// <summary>Nor is it, unless it lies this near to the straight line.</summary>
    const float Straightness = 5e-4f;

    readonly List<Vector3> _points = [];

    /// <summary>From the start over the corners to the end. None where nothing is walkable.</summary>
    public IReadOnlyList<Vector3> Points => _points;

    public float Length => LengthFrom(0);

    /// <summary>The goal can't be reached, so the path ends as near to it as one can get.</summary>
    public bool IsPartial { get; internal set; }

    internal float LengthFrom(int point)
    {
        float length = 0;
        for (int i = point + 1; i < _points.Count; i++)
            length += Vector3.Distance(_points[i - 1], _points[i]);
        return length;
    }

    internal void Clear()
    {
        IsPartial = false;
        _points.Clear();
    }

    internal void Add(Vector2 point)
    {
        if (_points.Count >= 2 && LiesBetween(_points[^1].Flat(), _points[^2].Flat(), point))
            _points.RemoveAt(_points.Count - 1);
        _points.Add(point.Raised());
    }

    static bool LiesBetween(Vector2 point, Vector2 from, Vector2 to) =>
        MathF.Abs(Vector2.Dot(point - from, (to - from).Unit().Right())) < Straightness
        && Vector2.Distance(from, point) + Vector2.Distance(point, to) - Vector2.Distance(from, to) < LeastDetour;
}
