using Vantor.Gameplay.Sight;
using Vantor.LevelGenerator.Layout;

namespace Vantor.LevelGenerator;

/// <summary>On the root of a level: its rooms, and where the cells of its grid lie in the world, however it was moved and turned.</summary>
public sealed class LevelGrid : Component, IInnerWalls
{
    readonly HashSet<GridPoint> _floor = [];

    public IReadOnlyList<DungeonRoom> Rooms { get; private set; } = [];

    /// <summary>In metres.</summary>
    public int TileSize { get; private set; }

    /// <summary>The rectangles of all rooms and corridors, in the world.</summary>
    public IReadOnlyCollection<Area> Floors => [.. Rooms.Select(room => ToWorld(room.RoomDimensions))];

    public IEnumerable<Vector2[]> InnerWalls =>
        from room in Rooms
        from edge in room.RoomDimensions.Outline()
        where edge.Direction.X + edge.Direction.Y > 0 && IsFloor(edge.Tile + edge.Direction) && !room.HasExit(edge.Tile, edge.Direction)
        select new[] { ToWorld((edge.Tile + edge.Direction).ToVector()).Flat(), ToWorld(edge.Tile.ToVector() + Vector2.One).Flat() };

    /// <summary>The root of a level that is in no scene yet.</summary>
    public static LevelGrid Create(string name, IReadOnlyList<DungeonRoom> rooms, int tileSize)
    {
        LevelGrid grid = new SceneObject { Name = name }.Add<LevelGrid>();
        (grid.Rooms, grid.TileSize) = (rooms, tileSize);
        grid._floor.UnionWith(rooms.SelectMany(room => room.RoomDimensions.Cells()));
        return grid;
    }

    public bool IsFloor(GridPoint cell) => _floor.Contains(cell);

    public Vector3 ToWorld(Vector2 point) => Vector3.Transform((point * TileSize).Raised(), Object.WorldMatrix);

    public Vector2 ToGrid(Vector3 point) => Vector3.Transform(point - Position, Quaternion.Conjugate(Object.Rotation)).Flat() / TileSize;

    /// <summary>Rounded to half metres, so that floors which touch on the grid still do after a turn.</summary>
    Area ToWorld(GridRect rect)
    {
        Vector2 a = Corner(rect.Min), b = Corner(rect.Max);
        return new(Vector2.Min(a, b), Vector2.Max(a, b));

        Vector2 Corner(GridPoint corner) => Vector2.Round(ToWorld(corner.ToVector()).Flat() * 2) / 2;
    }
}
