namespace Vantor.LevelGenerator.Layout;

/// <summary>A room that is still looking for its place: a disc that pushes others away, on rods to its neighbours. Lengths are in cells.</summary>
public sealed class LayoutRoom
{
    static readonly Colour BoxColour = new(200, 196, 215);

    readonly DiscWorld _world;
    readonly Disc _body;

    internal LayoutRoom(DiscWorld world, GridPoint size, Vector2 position, bool isFixed)
    {
        Size = size;
        _world = world;
        _body = new(size.ToVector().Length() / 2, isFixed) { Position = position };
        world.Add(_body);
    }

    /// <summary>That of its node.</summary>
    public string Name { get; init; } = "";

    /// <summary>The box that shows it, if the placement is being watched.</summary>
    public SceneObject? RoomObject { get; private set; }

    /// <summary>Null for a freeform room.</summary>
    public RoomChoice? Template { get; init; }

    public GridRotation Orientation { get; set; }

    /// <summary>As it lies, turned.</summary>
    public GridPoint Size { get; set; }

    /// <summary>For a custom room: which of its exits leads to each neighbour.</summary>
    public Dictionary<LevelGraphNode, int> PresetExitsForConnections { get; } = [];

    /// <summary>Of its middle.</summary>
    public Vector2 Position { get => _body.Position; set => _body.Position = value; }

    /// <summary>The nearest rectangle of whole cells.</summary>
    public GridRect Rect => GridRect.At(GridPoint.Containing(Vector2.Round(Bounds.Min)), Size);

    /// <summary>The rods to neighbours that were placed earlier.</summary>
    internal List<Tie> Ties { get; } = [];

    /// <summary>Pushes it in every step.</summary>
    internal Vector2 Force { get => _body.Force; set => _body.Force = value; }

    Vector2 HalfSize => Size.ToVector() / 2;

    Area Bounds => new(Position - HalfSize, Position + HalfSize);

    public bool Overlaps(LayoutRoom other) => Bounds.Overlaps(other.Bounds);

    public override string ToString() => $"LayoutRoom: {Name}";

    /// <summary>Brings its box to where it lies now, in the plane of x and y.</summary>
    internal void ShowUnder(SceneObject root, float depth)
    {
        RoomObject ??= root.Child(Name).Add<BoxView>(box => box.Colour = BoxColour).Object;
        (RoomObject.LocalPosition, RoomObject.Scale) = (new(Position, depth), new(Size.ToVector(), 1));
    }

    internal void TieTo(LayoutRoom older, float length, int spacing)
    {
        var rod = new Rod(_body, older._body, length);
        _world.Add(rod);
        Ties.Add(new(older, rod, spacing));
    }

    internal void Stop() => _body.Force = _body.Velocity = Vector2.Zero;

    /// <summary>Lets each rod that has its length grow or shrink a little, towards the wanted gap between the walls.</summary>
    internal void AdaptRods()
    {
        foreach ((LayoutRoom other, Rod rod, int spacing) in Ties)
        {
            if (MathF.Abs(Vector2.Distance(Position, other.Position) - rod.Length) > 0.5f)
                continue;
            float gap = Overlaps(other) ? -1 : Vector2.Distance(WallTowards(other.Position), other.WallTowards(Position));
            rod.Length += (spacing - gap) * 0.1f;
        }
    }

    Vector2 WallTowards(Vector2 point) => LevelLayoutGenerator3.LineIntersectionOnRect(Position, Size.ToVector(), point);

    /// <summary>A rod to an older room, and the gap that it should leave between their walls.</summary>
    internal readonly record struct Tie(LayoutRoom Other, Rod Rod, int Spacing);
}
