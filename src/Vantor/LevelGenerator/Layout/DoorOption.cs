namespace Vantor.LevelGenerator.Layout;

/// <summary>A place for a door: a cell inside a room, the way out of it, and what a door there costs.</summary>
public readonly record struct DoorOption(GridPoint Tile, GridPoint Direction, float Weight)
{
    /// <summary>What a door costs more beside another one.</summary>
    const float CrowdingWeight = 3;

    /// <summary>Branching off a corridor is free. In a room, doors avoid corners and each other.</summary>
    /// <param name="neighbour">For whom the door is: a custom room keeps one of its exits for each.</param>
    public static IEnumerable<DoorOption> GetPotentialExits(DungeonRoom room, LevelLayoutSpec spec, LevelGraphNode? neighbour = null)
    {
        if (room.Template?.Custom is not null)
        {
            IEnumerable<DoorOption> all = room.CustomExits().Select(exit => new DoorOption(exit.Tile, exit.Direction, 1));
            return neighbour is not null && room.PresetExitIndices.TryGetValue(neighbour, out int index) ? [all.ElementAt(index)] : all;
        }
        return room.RoomDimensions.Outline().Select(edge =>
            new DoorOption(edge.Tile, edge.Direction, room.IsCorridor ? 0 : WeighDoor(room, edge.Tile, edge.Direction, spec)));
    }

    static float WeighDoor(DungeonRoom room, GridPoint tile, GridPoint direction, LevelLayoutSpec spec)
    {
        var along = new GridPoint(direction.Y, direction.X);
        bool isCorner = !room.RoomDimensions.Contains(tile + along) || !room.RoomDimensions.Contains(tile - along);
        bool isCrowded = room.Exits.Any(exit => Vector2.Distance(exit.Middle, tile.EdgeMiddle(direction)) < 1.1f);
        return (isCorner ? spec.CorridorTileRoomCornerWeight : spec.CorridorTileBaseWeight) + (isCrowded ? CrowdingWeight : 0);
    }
}
