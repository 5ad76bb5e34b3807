namespace Engine;

/// <summary>
/// Lights a place for the cameras that see its object. Without one the window has the mood of a crypt and a picture that of a studio.
/// <code>scene.Add&lt;Atmosphere&gt;(air => air.Mood = Mood.Forest);</code>
/// </summary>
public sealed class Atmosphere : Component
{
    public Mood Mood { get; set; } = Mood.Crypt;

    /// <summary>Whether the window hides what the <see cref="Ground.Eye"/> has not seen. Without an eye nothing is hidden.</summary>
    public bool HasFog { get; set; } = true;

    /// <summary>Multiplies what was seen earlier and is out of sight now.</summary>
    public Colour Remembered { get; set; } = new(107, 107, 158);

    /// <summary>How much red, green and blue count in the grey that remembered places fade to. Its length is 1, or 0 for black.</summary>
    public Vector3 GreyWeights { get; set; } = Vector3.Normalize(Vector3.One);
}
