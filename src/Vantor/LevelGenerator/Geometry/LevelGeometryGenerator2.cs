using CorvaneCore.SystemExtensions;
using Vantor.Gameplay.Encounters;
using Vantor.LevelGenerator.Contents;
using Vantor.LevelGenerator.Layout;
using Vantor.LevelGenerator.Rooms;

namespace Vantor.LevelGenerator.Geometry;

/// <summary>Builds the objects of a level from its layout: rooms, corridors, encounters and surroundings.</summary>
public sealed partial class LevelGeometryGenerator2
{
    readonly LevelGeometrySpec _spec;
    readonly BuildingSet _set;
    readonly LevelGrid _level;
    readonly SceneObject _rooms;
    readonly Random _random;

    /// <summary>For all that is only looks. New decoration must not move a seed's encounters.</summary>
    readonly Random _looks;

    readonly Dictionary<RoomChoice, int> _lastFurnishings = [];

    /// <summary>The edges that have a wall or a door, by their middles on the grid.</summary>
    readonly HashSet<Vector2> _walls = [], _doors = [];

    LevelGeometryGenerator2(IReadOnlyList<DungeonRoom> rooms, int randomSeed, LevelGeometrySpec spec)
    {
        _spec = spec;
        _set = BuildingSet.Named(spec.BuildingSet);
        _level = LevelGrid.Create("Level", rooms, spec.TileSize);
        _rooms = _level.Object.Child("Rooms");
        _random = new(randomSeed);
        _looks = new(~randomSeed);
    }

    /// <summary>The level with its start room at the origin. It is in no scene yet, so a failure leaves nothing behind.</summary>
    public static LevelGrid GenerateLevel(
        IReadOnlyList<DungeonRoom> rooms, int randomSeed, LocationSpec location, EncounterSpecFactory encounters, EnemyMapping enemies)
    {
        var generator = new LevelGeometryGenerator2(rooms, randomSeed, location.GeometrySpec);
        LevelGrid level = generator._level;
        Dictionary<DungeonRoom, SceneObject> built = [];
        foreach (DungeonRoom room in rooms.OrderBy(room => room.Template is null))
            built[room] = room.Template is { } template ? generator.CreateRoomFromTemplate(room, template) : generator.CreateRoom(room);

        var builder = new EncounterBuilder(level.Object.Child("Encounters"), location, encounters, enemies);
        foreach (DungeonRoom room in rooms)
        {
            foreach (LevelGraphNode node in room.Nodes)
                new EncounterPlacement(room, node, built[room], location, builder, generator._random).AddEncounters();
        }

        generator.ScatterOutsideDecorations();
        generator.TurnAboutStart();
        new Dressing(level, generator._set, generator._looks) { WallsAreTwoSided = location.GeometrySpec.WallsAreTwoSided }.Finish();
        return level;
    }

    SceneObject CreateRoomFromTemplate(DungeonRoom room, RoomChoice choice)
    {
        SceneObject place = _rooms.Child(room.Name, _level.ToWorld(room.RoomDimensions.Center));
        RoomTemplate template = place.Create(RoomTemplate.For(choice, NextDesignOf(choice), _spec.TileSize, _looks));
        template.Object.LocalRotation = room.RoomOrientation.Turn;
        foreach (DungeonRoom.Exit exit in room.ConnectedExits)
            Open(template, exit, isGate: IsGate(exit) || IsGate(exit.LinkedExit!));
        _walls.UnionWith(room.RoomDimensions.Outline().Select(edge => edge.Tile.EdgeMiddle(edge.Direction)));
        return place;
    }

    /// <summary>A room that comes again is furnished in another way, or it would seem as if the way had led in a circle.</summary>
    RoomDesign NextDesignOf(RoomChoice choice)
    {
        RoomDesign design = RoomDesign.All[choice.Name];
        if (choice.Custom is not null)
            return design;
        _lastFurnishings[choice] = _lastFurnishings.TryGetValue(choice, out int last) ? last + 1 : _looks.Next(_set.Furnishings.Length);
        return _set.Refurnish(design, _lastFurnishings[choice]);
    }

    /// <summary>Takes the wall out of an exit. Where two rooms touch, the first one's door serves both.</summary>
    void Open(RoomTemplate room, DungeonRoom.Exit exit, bool isGate)
    {
        Vector3 middle = _level.ToWorld(exit.Middle);
        room.RemovableWallAt(middle).Open();
        if (isGate || room.DoorTemplates.Count == 0 || !_doors.Add(exit.Middle))
            return;
        SceneObject door = _set.Place(room.DoorTemplates.RandomPick(_random), room.Object);
        (door.Position, door.Rotation) = (middle, Quaternion.LookAlong(-exit.Direction.ToVector().Raised()));
    }

    static bool IsGate(DungeonRoom.Exit exit) =>
        exit.LeadsTo == exit.MyRoom.ParentRoom && exit.MyRoom.Nodes.Any(node => node.Type == LevelGraphNode.NodeType.KeyGate);

    /// <summary>The same layout should not always be walked in the same direction. The portal keeps facing the camera.</summary>
    void TurnAboutStart()
    {
        DungeonRoom start = _level.Rooms.Single(room => room.Node?.Type == LevelGraphNode.NodeType.Start);
        int quarters = _random.Next(0, 4) + 2;
        Quaternion turn = ((GridRotation)(quarters % 4)).Turn;
        (_level.Position, _level.Object.Rotation) = (Vector3.Transform(-_level.ToWorld(start.RoomDimensions.Center), turn), turn);
        foreach (DungeonExitEncounter exit in _level.Object.FindAll<DungeonExitEncounter>())
            exit.Object.FindAbove<EncounterContainer>()!.Object.Rotation = Quaternion.Identity;
    }
}
