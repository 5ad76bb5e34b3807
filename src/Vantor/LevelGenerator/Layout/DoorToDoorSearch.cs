using CorvaneCore.SystemExtensions;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Sets rooms wall to wall, so that neighbours in a graph touch and need no corridor. It backs out of dead ends.</summary>
public sealed partial class DoorToDoorSearch
{
    /// <summary>How many placements a search gets in all: a fraction of a second.</summary>
    const int Budget = 20_000;

    /// <summary>An early mistake takes too long to back out of: after so many placements for each room the search starts anew.</summary>
    const int Patience = 4;

    /// <summary>The places of a room are much alike, so where a few have failed, the fault lies further back.</summary>
    const int TriesPerRoom = 3;

    readonly IReadOnlyList<int> _rooms;
    readonly IReadOnlyList<(int, int)> _connections;
    readonly ILookup<GridPoint, (RoomShape Shape, GridRotation Turn)> _shapes;
    readonly GridPoint[] _sizes;
    readonly int _longestSide;

    /// <param name="rooms">Their ids. The connections must join them all.</param>
    public DoorToDoorSearch(IReadOnlyList<int> rooms, IReadOnlyList<(int, int)> connections, IReadOnlyList<RoomShape> shapes)
    {
        (_rooms, _connections) = (rooms, connections);
        _shapes = shapes.SelectMany(_ => Enum.GetValues<GridRotation>(), (shape, turn) => (shape, turn))
            .ToLookup(turned => turned.turn.RotateSize(turned.shape.Size));
        _sizes = [.. _shapes.Select(alike => alike.Key)];
        _longestSide = _sizes.Max(size => size.X);
    }

    /// <summary>The rooms in the order in which they were given; null if it gave up or was cancelled.</summary>
    public IReadOnlyList<PlacedRoom>? Run(Random random, CancellationToken token)
    {
        List<Step> steps = Plan();
        var placed = new GridRect[steps.Count];
        int placements = 0, restartAt = 0;
        while (placements < Budget && !token.IsCancellationRequested)
        {
            restartAt = placements + (Patience * steps.Count);
            if (TryPlaceFrom(0))
                return Describe(steps.Zip(placed).ToDictionary(pair => pair.First.Room, pair => pair.Second), random);
        }
        return null;

        bool TryPlaceFrom(int next)
        {
            if (next == steps.Count)
                return true;
            List<GridRect> places = PlacesFor(steps[next], placed.AsSpan(0, next));
            for (int tries = 0; tries < TriesPerRoom && places.Count > 0 && placements++ < restartAt; tries++)
            {
                placed[next] = Draw(places, steps[next].Goal is { } goal ? placed[goal] : null, random);
                if (TryPlaceFrom(next + 1))
                    return true;
            }
            return false;
        }
    }

    /// <summary>Takes a place out of the list. On the way round a loop it is the nearer of two to the loop's end.</summary>
    static GridRect Draw(List<GridRect> places, GridRect? goal, Random random)
    {
        GridRect one = places.RandomPick(random), other = places.RandomPick(random);
        GridRect place = goal is { } end && Gap(other, end) < Gap(one, end) ? other : one;
        places.Remove(place);
        return place;
    }

    /// <summary>In cells, along the axis on which they lie further apart.</summary>
    static int Gap(GridRect a, GridRect b) => Math.Max(Math.Max(a.MinX - b.MaxX, b.MinX - a.MaxX), Math.Max(a.MinY - b.MaxY, b.MinY - a.MaxY));

    List<GridRect> PlacesFor(Step step, ReadOnlySpan<GridRect> placed)
    {
        if (placed.IsEmpty)
            return [.. _sizes.Select(size => GridRect.At(default, size))];
        GridRect host = placed[step.Neighbours[0]];
        List<GridRect> places = [];
        foreach (GridPoint size in _sizes)
        {
            for (int x = host.MinX - size.X + 1; x < host.MaxX; x++)
                places.AddRange(GridRect.At(new(x, host.MinY - size.Y), size), GridRect.At(new(x, host.MaxY), size));
            for (int y = host.MinY - size.Y + 1; y < host.MaxY; y++)
                places.AddRange(GridRect.At(new(host.MinX - size.X, y), size), GridRect.At(new(host.MaxX, y), size));
        }
        foreach (int neighbour in step.Neighbours.AsSpan(1))
            KeepTouching(placed[neighbour]);
        if (step.Goal is { } goal)
            KeepNear(placed[goal], step.RoomsToGoal * _longestSide);
        foreach (GridRect other in placed)
        {
            if (Gap(other, host) < _longestSide)
                places.RemoveAll(other.OverlapsWith);
        }
        return places;

        void KeepTouching(GridRect other) => places.RemoveAll(place => !place.IsAdjacentWith(other));

        void KeepNear(GridRect other, int reach) => places.RemoveAll(place => Gap(place, other) > reach);
    }

    List<PlacedRoom> Describe(Dictionary<int, GridRect> cells, Random random)
    {
        Dictionary<int, PlacedRoom> rooms = [];
        foreach (int id in _rooms)
        {
            (RoomShape shape, GridRotation turn) = _shapes[cells[id].Size].ToList().RandomPick(random);
            rooms[id] = new(id, shape, turn, cells[id]);
        }
        foreach ((int one, int other) in _connections)
        {
            (GridPoint start, GridPoint end) = GridRect.CalculateConnectedEdge(cells[one], cells[other]);
            int offset = random.Next(start.StepsTo(end));
            (GridPoint from, GridPoint along) =
                start.X == end.X ? (start + new GridPoint(0, offset), GridPoint.Up) : (start + new GridPoint(offset, 0), GridPoint.Right);
            AddDoor(rooms[one], other, from, from + along);
            AddDoor(rooms[other], one, from, from + along);
        }
        return [.. _rooms.Select(id => rooms[id])];

        void AddDoor(PlacedRoom room, int neighbour, GridPoint from, GridPoint to) =>
            rooms[room.Id] = room with { Doors = [.. room.Doors, new(room.Id, neighbour, from - room.Position, to - room.Position)] };
    }
}
