namespace Vantor.Desktop.Interface;

/// <summary>Where and how strongly one element is drawn.</summary>
/// <param name="ToPixels">From the element's units into the window.</param>
/// <param name="RestScale">The pixels that a unit covers while nothing scales it.</param>
readonly record struct Placement(Matrix3x2 ToPixels, float RestScale, float Opacity, float Glow)
{
    const float Tolerance = 1e-4f;

    /// <summary>Neither scaled nor turned, so that it can be laid on whole pixels.</summary>
    public bool IsAtRest => MathF.Abs(ToPixels.M11 - RestScale) + MathF.Abs(ToPixels.M22 - RestScale) + MathF.Abs(ToPixels.M12) < Tolerance;

    public float Scale => new Vector2(ToPixels.M21, ToPixels.M22).Length();

    /// <summary>The same strength, for places that are pixels already.</summary>
    public Placement InPixels => this with { ToPixels = Matrix3x2.Identity, RestScale = 1 };

    public Vector2 PixelOf(Vector2 point) => Vector2.Transform(point, ToPixels);

    /// <summary>The colour as the blend mode wants it: multiplied by its own alpha.</summary>
    public Vector4 Ink(Colour colour)
    {
        Vector4 shares = colour.ToShares();
        return (shares with { W = 1 }) * shares.W * Opacity;
    }
}
