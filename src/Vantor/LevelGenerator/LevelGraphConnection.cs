namespace Vantor.LevelGenerator;

/// <summary>A way between two rooms. It points away from the start, but is walked in both directions.</summary>
public sealed class LevelGraphConnection(LevelGraphNode from, LevelGraphNode to)
{
    public LevelGraphNode From => from;

    public LevelGraphNode To => to;

    public bool Contains(LevelGraphNode node) => node == from || node == to;

    public bool IsDuplicate(LevelGraphNode a, LevelGraphNode b) => Contains(a) && Contains(b);

    public LevelGraphNode OtherEnd(LevelGraphNode than) =>
        than == from ? to
        : than == to ? from
        : throw new ArgumentException("LevelGraphEdge: Tried to get other end of the edge, but given node is not an end of the edge!");
}
