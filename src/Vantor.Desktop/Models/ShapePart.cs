using System.Runtime.CompilerServices;
using System.Text.Json;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Models;

/// <summary>One named mesh of a model, such as a head or a sword.</summary>
sealed class ShapePart : IDisposable
{
    const uint AllOnFirstBone = 255;

    GpuMesh? _mesh;

    public ShapePart(GlbFile file, JsonElement node)
    {
        JsonElement triangles = file.List("meshes")[node.GetProperty("mesh").GetInt32()].GetProperty("primitives")[0];
        Name = node.GetProperty("name").GetString()!;
        Indices = file.Array<ushort>(triangles, "indices").ToArray();
        Vertices = ReadVertices(file, triangles.GetProperty("attributes"));
        if (Indices.AsSpan().ContainsAnyExceptInRange((ushort)0, (ushort)(Vertices.Length - 1)))   // the driver would read beyond them
            throw new InvalidDataException($"A triangle of '{Name}' has a corner that isn't there.");
        Bounds = Vertices.Aggregate(Bounds.Empty, (all, vertex) => all.Join(new(vertex.Point, vertex.Point)));
    }

    public string Name { get; }

    public Vertex[] Vertices { get; }

    public ushort[] Indices { get; }

    public Bounds Bounds { get; }

    /// <summary>Sent to the graphics card when first drawn; parts that are only ever merged never are.</summary>
    GpuMesh Mesh => _mesh ??= new(Vertices, [.. Indices, .. WeldedIndices()]);

    public bool IsShownBy(ModelView view) => view.Parts?.Contains(Name) ?? true;

    public Vector4 TintIn(ModelView view) => view.Tint.ToShares() * (view.TintOf.TryGetValue(Name, out Colour own) ? own.ToShares() : Vector4.One);

    /// <param name="isPlain">Whether only the form counts, as for an outline. That takes about half as many vertices.</param>
    public void Draw(bool isPlain) => Mesh.Draw(isPlain ? Indices.Length..(2 * Indices.Length) : 0..Indices.Length);

    public void Dispose() => _mesh?.Dispose();

    /// <summary>The same triangles, with one vertex for all that differ in nothing but their paint and the way their face looks.</summary>
    ushort[] WeldedIndices()
    {
        var first = new Dictionary<Vertex, ushort>();
        return Array.ConvertAll(Indices, index =>
        {
            Vertex form = Vertices[index] with { Normal = default, Paint = default };
            return first.TryGetValue(form, out ushort known) ? known : first[form] = index;
        });
    }

    static Vertex[] ReadVertices(GlbFile file, JsonElement attributes)
    {
        ReadOnlySpan<Vector3> points = file.Array<Vector3>(attributes, "POSITION"), normals = file.Array<Vector3>(attributes, "NORMAL");
        ReadOnlySpan<Vector4> paints = file.Array<Vector4>(attributes, "COLOR_0"), weights = file.Array<Vector4>(attributes, "WEIGHTS_0");
        ReadOnlySpan<Vector2> swells = file.Array<Vector2>(attributes, "TEXCOORD_0");
        ReadOnlySpan<uint> bones = file.Array<uint>(attributes, "JOINTS_0");
        var vertices = new Vertex[points.Length];
        for (int i = 0; i < vertices.Length; i++)
        {
            var (bone, weight) = bones.IsEmpty ? (0, AllOnFirstBone) : (bones[i], Pack(weights[i]));
            vertices[i] = new(points[i], Direction.Of(normals[i]), Unfold(swells[i]), Colour.FromShares(paints[i]), bone, weight);
        }
        return vertices;
    }

    static uint Pack(Vector4 shares) => Unsafe.BitCast<Colour, uint>(Colour.FromShares(shares));

    /// <summary>The art scripts store a direction in two numbers, as a point on an octahedron that is folded out flat.</summary>
    static Direction Unfold(Vector2 folded)
    {
        Vector2 flat = (folded * 2) - Vector2.One;
        float z = 1 - MathF.Abs(flat.X) - MathF.Abs(flat.Y);
        return Direction.Of(new(z >= 0 ? flat : flat - Vector2.CopySign(new(-z), flat), z));
    }
}
