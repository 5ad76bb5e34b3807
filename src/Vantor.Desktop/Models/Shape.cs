using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Models;

/// <summary>All that one model file holds: its named parts and the skeleton that moves them.</summary>
sealed class Shape : IDisposable
{
    /// <summary>Files are right-handed and the world is left-handed. Without this a sword would be in the left hand.</summary>
    static readonly Matrix4x4 Mirror = Matrix4x4.CreateScale(-1, 1, 1);

    public Shape(byte[] bytes)
    {
        using var file = new GlbFile(bytes);
        Parts = [.. file.List("nodes").Where(node => node.TryGetProperty("mesh", out _)).Select(node => new ShapePart(file, node))];
        Skeleton = new(file);
        Bounds = Parts.Aggregate(Bounds.Empty, (all, part) => all.Join(part.Bounds));
        IsLuminous = Parts.SelectMany(part => part.Vertices).Average(vertex => vertex.Paint.Alpha) < 90;
    }

    public ShapePart[] Parts { get; }

    public Skeleton Skeleton { get; }

    /// <summary>At rest, in the file's own space.</summary>
    public Bounds Bounds { get; }

    /// <summary>Whether most of it glows, as a spell does.</summary>
    public bool IsLuminous { get; }

    /// <summary>Leads from the space of a model's file into the world.</summary>
    public static Matrix4x4 PlaceOf(ModelView view) => Mirror * view.Object.WorldMatrix;

    public void Dispose() => Array.ForEach(Parts, part => part.Dispose());
}
