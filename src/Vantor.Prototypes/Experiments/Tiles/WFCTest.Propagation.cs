namespace Vantor.Test;

// Tiles fit where the pixels of their facing edges are the same.
partial class WFCTest
{
    static readonly int[] Top = [6, 7, 8], Bottom = [0, 1, 2], Left = [0, 3, 6], Right = [2, 5, 8];

    /// <summary>
    /// Takes from the neighbours, and from theirs, what no longer fits; false at a dead end.
    /// Only the removals on the way to the dead end are undone. Those in other directions stay to be seen.
    /// </summary>
    public async Task<bool> PropagateAsync(int currentIndex, CancellationToken ct)
    {
        _label.Text = "Propagate";
        (int row, int column) = Math.DivRem(currentIndex, GridSize);
        return (row == 0 || await PropagateNeighbourAsync(currentIndex, Top, currentIndex - GridSize, Bottom, ct))
            && (row == GridSize - 1 || await PropagateNeighbourAsync(currentIndex, Bottom, currentIndex + GridSize, Top, ct))
            && (column == 0 || await PropagateNeighbourAsync(currentIndex, Left, currentIndex - 1, Right, ct))
            && (column == GridSize - 1 || await PropagateNeighbourAsync(currentIndex, Right, currentIndex + 1, Left, ct));
    }

    async Task<bool> PropagateNeighbourAsync(int cell, int[] edge, int neighbour, int[] facingEdge, CancellationToken token)
    {
        HashSet<int> tileToNeighbourColors = [.. _candidates[cell].Select(tile => GetBits(tile, edge))];
        List<int> toRemove = [.. _candidates[neighbour].Where(tile => !tileToNeighbourColors.Contains(GetBits(tile, facingEdge)))];
        if (toRemove.Count == 0)
            return true;
        if (toRemove.Count == _candidates[neighbour].Count)
            return false;
        _candidates[neighbour] = [.. _candidates[neighbour].Except(toRemove)];
        if (await PropagateAsync(neighbour, token))
            return true;
        _candidates[neighbour].UnionWith(toRemove);
        return false;
    }
}
