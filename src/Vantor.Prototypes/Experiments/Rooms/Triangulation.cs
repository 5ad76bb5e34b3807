using NetTopologySuite.Geometries;
using NetTopologySuite.Triangulate;

namespace Vantor.Prototypes.Experiments.Rooms;

/// <summary>Points, and the Delaunay triangles between them: three places in the list of points for each.</summary>
public sealed record Triangulation(IReadOnlyList<Vector2> Vertices, IReadOnlyList<int> Triangles)
{
    /// <summary>Both ends of each side of each triangle. A side that two share comes twice.</summary>
    public IEnumerable<(int, int)> Sides => Triangles.Chunk(3).SelectMany(corners => corners.Zip([corners[1], corners[2], corners[0]]));

    /// <summary>Fewer than three points have no triangles, nor have points on one line.</summary>
    public static Triangulation Of(IEnumerable<Vector2> points)
    {
        List<Vector2> vertices = [.. points.Distinct()];
        if (vertices.Count < 3)
            return new(vertices, []);
        var builder = new DelaunayTriangulationBuilder();
        builder.SetSites(vertices.ConvertAll(point => new Coordinate(point.X, point.Y)));
        IEnumerable<Coordinate> corners = builder.GetTriangles(GeometryFactory.Default).Geometries.SelectMany(ring => ring.Coordinates[..3]);
        return new(vertices, [.. corners.Select(corner => vertices.IndexOf(new((float)corner.X, (float)corner.Y)))]);
    }
}
