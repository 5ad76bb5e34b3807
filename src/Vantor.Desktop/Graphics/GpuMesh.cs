/*
 * Uploads vertices and indices once, in the constructor, and then draws all or some of the
 * triangles. The vertex array remembers the layout and the index buffer, so drawing only has to
 * bind it. Dispose frees the three objects that the mesh owns.
 */
using Raylib_cs;

namespace Vantor.Desktop.Graphics;

/// <summary>Triangles in the memory of the graphics card.</summary>
sealed unsafe class GpuMesh : IDisposable
{
    /// <summary>The fields of <see cref="Vertex"/>, in the order of the shaders' locations.</summary>
    static readonly (int Count, int Type, bool IsShare, int Offset)[] Attributes =
    [
        (3, OpenGL.Float, false, 0), (4, OpenGL.Byte, true, 12), (4, OpenGL.Byte, true, 16),
        (4, OpenGL.UnsignedByte, true, 20), (4, OpenGL.UnsignedByte, false, 24), (4, OpenGL.UnsignedByte, true, 28),
    ];

    readonly uint _array, _vertices, _indices;

    /// <summary>
    /// Indices of 16 bits can tell at most 65,536 vertices apart.
    /// </summary>
    public GpuMesh(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> indices)
    {
        IndexCount = indices.Length;
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        fixed (Vertex* data = vertices)
            _vertices = Rlgl.LoadVertexBuffer(data, vertices.Length * sizeof(Vertex), false);
        // An attribute refers to the vertex buffer bound at this moment, so the buffer has to be
        // loaded first.
        for (uint location = 0; location < Attributes.Length; location++)
        {
            var (count, type, isShare, offset) = Attributes[location];
            Rlgl.SetVertexAttribute(location, count, type, isShare, sizeof(Vertex), offset);
            Rlgl.EnableVertexAttribute(location);
        }
        // The vertex array records this buffer only while it is bound, so it is released
        // afterwards.
        fixed (ushort* data = indices)
            _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public int IndexCount { get; }

    /// <summary>Draws with the shader that is in use.</summary>
    public void Draw() => Draw(0..IndexCount);

    /// <summary>
    /// Both ends must be counted from the start: 6..12 draws the third and fourth triangles.
    /// </summary>
    public void Draw(Range indices)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArrayElements(indices.Start.Value, indices.End.Value - indices.Start.Value, null);
        Rlgl.DisableVertexArray();
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(_array);
        Rlgl.UnloadVertexBuffer(_vertices);
        Rlgl.UnloadVertexBuffer(_indices);
    }
}
