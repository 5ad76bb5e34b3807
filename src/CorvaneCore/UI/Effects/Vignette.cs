namespace CorvaneCore.UI.Effects;

/// <summary>Turns the picture that it stands on into a glow along its rim, in the picture's colour. The values count when it is created.</summary>
public sealed class Vignette : Component
{
    /// <summary>How far the glow reaches in from top and bottom, as a share of the height.</summary>
    public float Distance { get; set; } = 0.3f;

    /// <summary>0 fades evenly; more keeps the glow close to the rim.</summary>
    public float CurveStrength { get; set; } = 1.6f;

    /// <summary>How far it reaches in from the sides, compared with <see cref="Distance"/>.</summary>
    public float Shape { get; set; } = 0.6f;

    protected override void OnCreate() => ((Picture)Object).Bitmap = VignetteMask.Draw(xBias: Shape, exponent: CurveStrength + 1, percent: Distance);
}
