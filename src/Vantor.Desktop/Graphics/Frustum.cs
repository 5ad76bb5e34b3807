namespace Vantor.Desktop.Graphics;

/// <summary>The space that a matrix brings onto the screen.</summary>
readonly struct Frustum(Matrix4x4 toScreen)
{
    readonly Matrix4x4 _columns = Matrix4x4.Transpose(toScreen);

    public Matrix4x4 ToScreen { get; } = toScreen;

    /// <summary>Errs on the side of yes.</summary>
    public bool Touches(Bounds box)
    {
        Vector4 middle = new(box.Middle, 1), half = new(box.HalfSize, 0);
        return Reaches(_columns.W + _columns.X) && Reaches(_columns.W - _columns.X)
            && Reaches(_columns.W + _columns.Y) && Reaches(_columns.W - _columns.Y) && Reaches(_columns.W - _columns.Z);

        bool Reaches(Vector4 plane) => Vector4.Dot(plane, middle) + Vector4.Dot(Vector4.Abs(plane), half) >= 0;
    }
}
