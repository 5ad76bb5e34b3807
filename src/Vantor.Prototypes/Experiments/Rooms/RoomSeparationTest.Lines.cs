using System.Globalization;

namespace Vantor.Prototypes.Experiments.Rooms;

// The lines between the main rooms: first all triangles, then by Kruskal's method the shortest tree among their sides.
partial class RoomSeparationTest
{
    const int DelaunayLayer = 0, CandidateLayer = 1, TreeLayer = 2;

    LineMesh _lines = null!;   // once the main rooms are known

    Triangulation Triangulate(List<Physics.PlaneBody> mainRooms)
    {
        var triangulation = Triangulation.Of(mainRooms.Select(room => room.Position.AsVector2()));
        _lines.Vertices = [.. triangulation.Vertices.Select(vertex => new Vector3(vertex, 0))];
        _lines.SetLines(DelaunayLayer, triangulation.Sides);
        return triangulation;
    }

    /// <summary>Throws if the triangles don't join all rooms.</summary>
    void Span(Triangulation triangulation)
    {
        List<Tree> forest = [.. triangulation.Vertices.Select((_, vertex) => new Tree(vertex))];
        Stack<Edge> edges = new(triangulation.Sides.Select(side => new Edge(side.Item1, side.Item2)).Distinct().OrderByDescending(LengthSquared));
        while (edges.TryPop(out Edge edge))
        {
            Tree first = TreeWith(edge.Item1), second = TreeWith(edge.Item2);
            if (first != second)
            {
                forest.Remove(second);
                foreach (Edge joined in second.Edges.Prepend(edge))
                    first.Add(joined);
            }
            Show(DelaunayLayer, edges);
            Show(CandidateLayer, [edge]);
            Show(CandidateLayer, []);
            Show(TreeLayer, forest.SelectMany(tree => tree.Edges));
        }
        Log.Info(forest.Single().Edges.Sum(LengthSquared).ToString(CultureInfo.InvariantCulture));

        float LengthSquared(Edge edge) => Vector2.DistanceSquared(triangulation.Vertices[edge.Item1], triangulation.Vertices[edge.Item2]);

        Tree TreeWith(int vertex) => forest.Single(tree => tree.Vertices.Contains(vertex));

        void Show(int layer, IEnumerable<Edge> shown) => _lines.SetLines(layer, shown.Select(edge => (edge.Item1, edge.Item2)));
    }

    /// <summary>Two vertices, the smaller first, so that it is the same from both of its triangles.</summary>
    public readonly record struct Edge
    {
        public Edge(int one, int other) =>
            (Item1, Item2) = one != other ? (Math.Min(one, other), Math.Max(one, other)) : throw new ArgumentException("Self loop");

        public int Item1 { get; }

        public int Item2 { get; }
    }

    sealed class Tree(int vertex)
    {
        public HashSet<int> Vertices { get; } = [vertex];

        public HashSet<Edge> Edges { get; } = [];

        public void Add(Edge edge)
        {
            Vertices.UnionWith([edge.Item1, edge.Item2]);
            Edges.Add(edge);
        }
    }
}
