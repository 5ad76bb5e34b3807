/*
 * Merges the models of one square into as few large meshes as 16-bit indices allow, and draws the
 * stretches of them that are in view. Add and Remove only change the list of pieces and drop the
 * meshes; Merge builds them again, and must have run before Draw has anything to show. Each
 * stretch ties a range of indices in one mesh to the bounds of its model.
 */
using System.Buffers;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>The still models on one square of ground. They are merged when the square first comes into view.</summary>
sealed class ScenerySquare : IDisposable
{
    /// <summary>
    /// A ushort index reaches 65535, so a mesh holds at most 65536 vertices.
    /// </summary>
    const int MostVertices = ushort.MaxValue + 1, MostIndices = MostVertices * 6;

    readonly List<GpuMesh> _meshes = [];

    /// <summary>Where each model lies in the meshes, in their order.</summary>
    readonly List<(int Mesh, int Start, int End, Bounds Bounds)> _stretches = [];

    public Bounds Bounds { get; private set; } = Bounds.Empty;

    /// <summary>Below 1 for a model that was set apart to fade.</summary>
    public float Opacity { get; set; } = 1;

    public List<SceneryPiece> Pieces { get; } = [];

    /// <summary>
    /// Set by Scenery in seconds of the stage's clock; squares left unseen for longer than its
    /// patience lose their meshes.
    /// </summary>
    public double LastSeen { get; set; }

    public bool IsEmpty => Pieces.Count == 0;

    public void Add(SceneryPiece piece)
    {
        Pieces.Add(piece);
        Bounds = Bounds.Join(piece.Bounds);
        Dispose();
    }

    /// <summary>
    /// Bounds are not shrunk here, so they may stay larger than the remaining pieces need.
    /// </summary>
    public void Remove(SceneryPiece piece)
    {
        Pieces.Remove(piece);
        Dispose();
    }

    /// <summary>Does nothing while the meshes are up to date.</summary>
    public void Merge(LevelPainting? painting)
    {
        // Having a mesh is the sign of being merged. The last Upload adds one even if no part was
        // shown.
        if (_meshes.Count > 0)
            return;
        Vertex[] vertices = ArrayPool<Vertex>.Shared.Rent(MostVertices);
        ushort[] indices = ArrayPool<ushort>.Shared.Rent(MostIndices);
        int vertexCount = 0, indexCount = 0;
        foreach (SceneryPiece piece in Pieces)
        {
            int start = indexCount;
            foreach (ShapePart part in piece.Shape.Parts)
            {
                if (!part.IsShownBy(piece.View))
                    continue;
                // A part is never split. With 60000 vertices gathered, one of 6000 would make
                // 66000, so the mesh is closed and the part opens the next; its model then has a
                // stretch in both.
                if (vertexCount + part.Vertices.Length > MostVertices || indexCount + part.Indices.Length > MostIndices)
                {
                    // Has to come before Upload, which resets the counts and raises the mesh
                    // number that Note records.
                    Note(piece, start);
                    Upload();
                    start = 0;
                }
                Span<Vertex> placed = vertices.AsSpan(vertexCount, part.Vertices.Length);
                Place(part, piece.View, placed);
                // Painting needs the vertices in the world, so it follows Place.
                painting?.Paint(piece.View, placed);
                // A part's indices count from its own first vertex, so they are shifted by the
                // vertices before it; vertexCount may grow only afterwards.
                foreach (ushort index in part.Indices)
                    indices[indexCount++] = (ushort)(vertexCount + index);
                vertexCount += placed.Length;
            }
            Note(piece, start);
        }
        Upload();
        ArrayPool<Vertex>.Shared.Return(vertices);
        ArrayPool<ushort>.Shared.Return(indices);

        void Note(SceneryPiece piece, int start) => _stretches.Add((_meshes.Count, start, indexCount, piece.Bounds));

        void Upload()
        {
            _meshes.Add(new(vertices.AsSpan(0, vertexCount), indices.AsSpan(0, indexCount)));
            vertexCount = indexCount = 0;
        }
    }

    /// <summary>Draws the models in a view. Those that lie side by side in a mesh go to the graphics card as one.</summary>
    public void Draw(in Frustum view)
    {
        var (mesh, start, end) = (0, 0, 0);
        foreach (var next in _stretches)
        {
            if (!view.Touches(next.Bounds))
                continue;
            // With stretches 0..300, 300..500 and 500..900 in one mesh, all in view make a single
            // draw of 0..900; if the middle one is out of view, 0..300 and 500..900 are drawn
            // apart.
            if (next.Mesh != mesh || next.Start != end)
            {
                Finish();
                (mesh, start) = (next.Mesh, next.Start);
            }
            end = next.End;
        }
        Finish();

        void Finish()
        {
            if (end > start)
                _meshes[mesh].Draw(start..end);
        }
    }

    /// <summary>
    /// Frees the meshes but keeps the pieces, so the square stays usable and the next Merge
    /// rebuilds it.
    /// </summary>
    public void Dispose()
    {
        _meshes.ForEach(mesh => mesh.Dispose());
        _meshes.Clear();
        _stretches.Clear();
    }

    static void Place(ShapePart part, ModelView view, Span<Vertex> placed)
    {
        Matrix4x4 place = Shape.PlaceOf(view);
        Vector4 tint = part.TintIn(view);
        for (int i = 0; i < placed.Length; i++)
        {
            Vertex vertex = part.Vertices[i];
            Direction normal = Direction.Of(Vector3.TransformNormal(vertex.Normal.Vector, place));
            Colour paint = tint == Vector4.One ? vertex.Paint : Colour.FromShares(vertex.Paint.ToShares() * tint);
            placed[i] = new(Vector3.Transform(vertex.Point, place), normal, normal, paint, 0, 0);
        }
    }
}
