namespace Vantor.LevelGenerator.Layout;

// The order of the rooms. Loops are hard to close, so each is laid in one go as soon as it can be begun, the shortest first.
partial class DoorToDoorSearch
{
    List<Step> Plan()
    {
        ILookup<int, int> neighbours = _connections.Concat(_connections.Select(pair => (pair.Item2, pair.Item1)))
            .ToLookup(pair => pair.Item1, pair => pair.Item2);
        List<int> order = [_rooms.MaxBy(room => neighbours[room].Count())];
        List<Step> steps = [new(order[0], [], Goal: null, 0)];
        while (order.Count < _rooms.Count)
        {
            List<(int From, int To)> waysOut = [.. order.SelectMany(room => neighbours[room].Except(order), (room, next) => (room, next))];
            if (waysOut.Count == 0)
                throw new InvalidOperationException($"No connection leads to room {_rooms.Except(order).First()}.");
            List<int>? loop = waysOut.Select(WayBack).OfType<List<int>>().MinBy(way => way.Count);
            List<int> chain = loop?[..^1] ?? [waysOut[0].To];
            foreach ((int index, int room) in chain.Index())
            {
                int[] earlier = [.. neighbours[room].Select(other => order.IndexOf(other)).Where(step => step >= 0)];
                steps.Add(new(room, earlier, loop is null ? null : order.IndexOf(loop[^1]), chain.Count - 1 - index));
                order.Add(room);
            }
        }
        return steps;

        // The fewest new rooms through which a way out leads back, and last the planned room in which it arrives.
        List<int>? WayBack((int From, int To) wayOut)
        {
            Queue<List<int>> ways = new([[wayOut.To]]);
            HashSet<int> seen = [wayOut.To];
            while (ways.TryDequeue(out List<int>? way))
            {
                foreach (int next in neighbours[way[^1]].Where(next => (next, way[^1]) != wayOut && seen.Add(next)))
                {
                    if (order.Contains(next))
                        return [.. way, next];
                    ways.Enqueue([.. way, next]);
                }
            }
            return null;
        }
    }

    /// <param name="Neighbours">The earlier steps whose rooms it must touch.</param>
    /// <param name="Goal">The earlier step at which its loop ends, if it is part of one.</param>
    /// <param name="RoomsToGoal">How many more rooms lie between.</param>
    sealed record Step(int Room, int[] Neighbours, int? Goal, int RoomsToGoal);
}
