using CorvaneCore.SystemExtensions;

namespace Vantor.LevelGenerator.Layout;

/// <summary>Sets rooms wall to wall, so that neighbours in the graph touch and need no corridor. It backs out of dead ends.</summary>
sealed class DoorToDoorSearch(LevelGraph graph, IReadOnlyList<GridPoint> sizes, Random random)
{
    /// <summary>An early mistake takes too long to back out of: after so many placements the search starts anew.</summary>
    const int Patience = 400, Restarts = 200;

    readonly Dictionary<LevelGraphNode, GridRect> _placed = [];
    int _placements;

    public Dictionary<LevelGraphNode, GridRect> Run()
    {
        LevelGraphNode[] order = [.. graph.AllNodes.OrderBy(node => graph.GetPathToStartFrom(node)!.Count)];
        for (int restart = 0; restart < Restarts; restart++)
        {
            _placements = 0;
            if (TryPlace(order))
                return _placed;
        }
        throw new InvalidOperationException($"These {order.Length} rooms can't be set door to door.");
    }

    bool TryPlace(ReadOnlySpan<LevelGraphNode> nodes)
    {
        if (nodes.IsEmpty)
            return true;
        List<GridRect> places = [.. PlacesFor(nodes[0])];
        places.Shuffle(random);
        foreach (GridRect place in places.TakeWhile(_ => _placements++ < Patience))
        {
            _placed[nodes[0]] = place;
            if (TryPlace(nodes[1..]))
                return true;
        }
        _placed.Remove(nodes[0]);
        return false;
    }

    IEnumerable<GridRect> PlacesFor(LevelGraphNode node)
    {
        List<GridRect> neighbours = [.. graph.GetNodesConnectedWith(node).Where(_placed.ContainsKey).Select(other => _placed[other])];
        return neighbours is not [var first, ..]
            ? sizes.Select(size => GridRect.At(default, size))
            : from size in sizes
              from corner in new GridRect(first.MinX - size.X, first.MinY - size.Y, first.MaxX + 1, first.MaxY + 1).Cells()
              let place = GridRect.At(corner, size)
              where neighbours.TrueForAll(place.IsAdjacentWith) && !_placed.Values.Any(place.OverlapsWith)
              select place;
    }
}
