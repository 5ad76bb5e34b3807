using CorvaneCore.SystemExtensions;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>The last touches to a level that has been turned: all that depends on from where the camera looks.</summary>
sealed class Dressing(LevelGrid level, BuildingSet set, Random looks)
{
    /// <summary>In metres, as the camera's pitch has it: how far behind a wall, and behind a tree, the floor is hidden.</summary>
    const float WallShadow = 3.7f, TreeShadow = 5;

    /// <summary>In metres: no plant grows so near to a waypoint, a chest or a bottle.</summary>
    const float FindClearance = 2;

    /// <summary>The camera looks from the south-east.</summary>
    static readonly Vector3 AwayFromCamera = new(-0.62f, 0, 0.79f);

    static readonly Colour WoodsGround = new(200, 200, 220), WoodsPlant = new(215, 215, 235);

    /// <summary>The four cells that meet at a corner of the grid, seen from that corner.</summary>
    static readonly Vector2[] Diagonals = [new(-0.5f, -0.5f), new(0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f)];

    /// <summary>Whether the wall is tall, by the middle of its edge on the grid.</summary>
    readonly Dictionary<Vector2, bool> _walls = [];

    readonly IReadOnlyList<EncounterContainer> _finds = level.Object.FindAll<EncounterContainer>();

    /// <summary>One wall serves both sides of an edge.</summary>
    public bool WallsAreTwoSided { get; init; } = true;

    public void Finish()
    {
        foreach (Wall wall in level.Object.FindAll<Wall>().ToList())
            Raise(wall);
        foreach (Model hanging in level.Object.FindAll<RoomTemplate>().SelectMany(room => room.Hangings).ToList())
            hanging.IsActive &= HasWallBehind(hanging);
        foreach (Model thing in level.Object.FindAll<RoomTemplate>().SelectMany(room => room.Bulky).ToList())
            thing.IsActive &= !IsAtWall(thing.Position, tall: false);
        foreach (Model thing in level.Object.FindAll<RoomTemplate>().SelectMany(room => room.Loose).ToList())
            thing.IsActive &= !LiesOnFind(thing);
        AddCorners(level.Object.Child("Corners"));
        if (set.Woods is { } woods)
            PlantWoods(level.Object.Child("Woods"), woods);
    }

    void Raise(Wall wall)
    {
        Vector3 half = Vector3.Cross(wall.Object.Forward, Vector3.UnitY) * (0.45f * level.TileSize);
        bool isTall = !new[] { -half, Vector3.Zero, half }.Any(offset => HidesFloor(wall.Position + offset, WallShadow));
        if (!_walls.TryAdd(Vector2.Round(level.ToGrid(wall.Position) * 2) / 2, isTall) && WallsAreTwoSided)
            return;   // two rooms touch here, and one wall does for both
        Model model = wall.Object.AddScenery(isTall ? wall.TallModel : set.LowWall);
        if (wall is RemovableWall { BlockerOverride: not null })
            MakePassable(model);
        if (isTall && set.WallLight is { } light && light.Wall == wall.TallModel)
            wall.Object.AddScenery(light.Model, at: new(0, light.Height, light.Depth));
        if (set.Woods is { } woods && looks.Next(3) > 0)
        {
            Model plant = Plant(wall.Object, woods.Verge, at: new(3 * (looks.NextSingle() - 0.5f), 0, 0.9f), smallest: 0.65f);
            plant.IsActive = !LiesOnFind(plant);
        }
    }

    static void MakePassable(Model model)
    {
        foreach (Body body in model.Bodies)
            body.IsSolid = false;
    }

    bool LiesOnFind(Model thing) => _finds.Any(find => Vector3.Distance(find.Position, thing.Position) < FindClearance);

    bool HasWallBehind(Model hanging) =>
        new[] { hanging.Info.Min.X, hanging.Info.Max.X }.All(end => IsAtWall(Vector3.Transform(new(end, 0, 0), hanging.WorldMatrix), tall: true));

    bool IsAtWall(Vector3 position, bool tall)
    {
        Vector2 point = level.ToGrid(position);
        (Vector2 middle, bool isTall) = _walls.MinBy(wall => Vector2.DistanceSquared(wall.Key, point));
        return isTall == tall && Vector2.Distance(middle, point) <= 0.55f;
    }

    /// <summary>A post stands wherever walls bend, meet, end or turn from tall to low, unless the frame of a door does.</summary>
    void AddCorners(SceneObject parent)
    {
        HashSet<Vector2> framed =
            [.. level.Rooms.Where(room => room.Template is not null).SelectMany(room => room.ConnectedExits).SelectMany(exit => Ends(exit.Middle))];
        foreach (IGrouping<Vector2, Vector2> meeting in _walls.Keys.SelectMany(Ends, (wall, end) => (wall, end)).GroupBy(at => at.end, at => at.wall))
        {
            Vector2 corner = meeting.Key;
            if (framed.Contains(corner))
                continue;
            if (meeting.ToList() is [var a, var b] && a + b == 2 * corner)
            {
                if (_walls[a] != _walls[b] && set.WallEnd is { } end)
                    MakePassable(parent.AddScenery(end, (corner * level.TileSize).Raised()));
                continue;
            }
            Vector2 toFloor = Diagonals.Where(way => level.IsFloor(GridPoint.Containing(corner + way))).Aggregate(Vector2.Zero, Vector2.Add);
            string model = HidesFloor(level.ToWorld(corner), WallShadow) ? set.LowCorner : set.Corner;
            parent.AddScenery(model, (corner * level.TileSize).Raised(), float.RadiansToDegrees(toFloor.Yaw()));
        }

        static Vector2[] Ends(Vector2 edge) =>
            [Vector2.Round(edge, MidpointRounding.ToNegativeInfinity), Vector2.Round(edge, MidpointRounding.ToPositiveInfinity)];
    }

    /// <summary>Dark ground and crowded trees in every cell that touches floor: as far as sight reaches.</summary>
    void PlantWoods(SceneObject parent, BuildingSet.Growth woods)
    {
        IEnumerable<GridPoint> fringe = level.Rooms.Select(room => room.RoomDimensions)
            .SelectMany(rect => new GridRect(rect.MinX - 1, rect.MinY - 1, rect.MaxX + 1, rect.MaxY + 1).Cells())
            .Where(cell => !level.IsFloor(cell))
            .Distinct();
        foreach (GridPoint cell in fringe)
        {
            parent.AddBackdrop(woods.Ground, (cell.Middle() * level.TileSize).Raised(), 90 * looks.Next(4)).View.Tint = WoodsGround;
            for (int i = 0; i < woods.PlantsPerCell; i++)
            {
                Vector2 point = GridRect.Around([cell]).ToArea().Grow(-0.14f).RandomPoint(looks);
                string[] kinds = HidesFloor(level.ToWorld(point), TreeShadow) ? woods.Undergrowth : woods.Trees;
                Plant(parent, kinds, at: (point * level.TileSize).Raised(), smallest: 0.9f).View.Tint = WoodsPlant;
            }
        }
    }

    Model Plant(SceneObject parent, string[] kinds, Vector3 at, float smallest) =>
        parent.AddBackdrop(kinds.RandomPick(looks), at, turn: looks.Next(360), scale: smallest + (0.5f * looks.NextSingle()));

    bool HidesFloor(Vector3 position, float shadow)
    {
        foreach (float share in (ReadOnlySpan<float>)[0.2f, 0.6f, 1])
        {
            if (level.IsFloor(GridPoint.Containing(level.ToGrid(position + (AwayFromCamera * shadow * share)))))
                return true;
        }
        return false;
    }
}
