namespace Engine;

/// <summary>The light of a place without its lamps. Colours are linear amounts of red, green and blue.</summary>
/// <param name="Sky">Soft light from above.</param>
/// <param name="Bounce">Soft light from below.</param>
/// <param name="Sun">The one directed light, which casts the shadows.</param>
/// <param name="TowardsSun">Of any length.</param>
/// <param name="Haze">The colour of what was never seen, and of the void around the level.</param>
public sealed record Mood(Vector3 Sky, Vector3 Bounce, Vector3 Sun, Vector3 TowardsSun, Vector3 Haze)
{
    public static Mood Crypt { get; } = new(
        Sky: new(0.105f, 0.115f, 0.27f), Bounce: new(0.05f, 0.035f, 0.1f), Sun: new(0.2f, 0.24f, 0.5f),
        TowardsSun: new(-0.35f, 1, -0.42f), Haze: new(0.012f, 0.009f, 0.028f));

    /// <summary>A crypt's boss: darker and redder.</summary>
    public static Mood Throne { get; } = Crypt with
    {
        Sky = new(0.1f, 0.075f, 0.21f),
        Bounce = new(0.08f, 0.03f, 0.08f),
        Sun = new(0.15f, 0.12f, 0.32f),
        Haze = new(0.018f, 0.006f, 0.024f),
    };

    public static Mood Forest { get; } = new(
        Sky: new(0.12f, 0.2f, 0.32f), Bounce: new(0.06f, 0.07f, 0.11f), Sun: new(0.44f, 0.52f, 0.38f),
        TowardsSun: new(-0.7f, 0.8f, -0.25f), Haze: new(0.01f, 0.026f, 0.042f));

    /// <summary>A forest's boss: moonlight.</summary>
    public static Mood Glade { get; } = Forest with
    {
        Sky = new(0.11f, 0.17f, 0.33f),
        Sun = new(0.32f, 0.44f, 0.55f),
        Haze = new(0.016f, 0.035f, 0.05f),
    };

    /// <summary>Dusk, with a low warm sun.</summary>
    public static Mood Town { get; } = new(
        Sky: new(0.24f, 0.26f, 0.56f), Bounce: new(0.15f, 0.1f, 0.2f), Sun: new(0.95f, 0.52f, 0.36f),
        TowardsSun: new(-0.75f, 0.72f, -0.3f), Haze: new(0.055f, 0.045f, 0.13f));

    /// <summary>Bright and neutral, for portraits. A window turns its sun with the camera.</summary>
    public static Mood Studio { get; } = new(
        Sky: new(0.42f, 0.42f, 0.56f), Bounce: new(0.24f, 0.19f, 0.26f), Sun: new(0.85f, 0.72f, 0.56f),
        TowardsSun: new(-0.5f, 0.6f, -0.8f), Haze: new(0.012f, 0.009f, 0.028f));
}
