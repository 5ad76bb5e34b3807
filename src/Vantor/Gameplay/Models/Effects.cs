namespace Vantor.Gameplay.Models;

/// <summary>
/// The effects of fights, spells and traps. All have their origin on the ground.
/// <code>Object.Spawn(Effects.Lightning, enemy.Position);</code>
/// </summary>
public static class Effects
{
    static readonly Colour Fire = Colour.Parse("#ff8030"), Arcane = Colour.Parse("#4d9bff"), Life = Colour.Parse("#70ff80");
    static readonly Colour Violet = Colour.Parse("#9a5cff");

    public static Template<Effect> HitFlash { get; } = Effect.Template("Hit flash", new(0.3f, "hit_flash") { Particles = ["Sparks"], Density = 2 });

    public static Template<Effect> Lightning { get; } = Effect.Template("Lightning", new(0.4f, "lightning_bolt")
    {
        Particles = ["Sparks"],
        Density = 4,
        Height = 0.4f,
        Light = Colour.Parse("#b8d8ff"),
        LightStrength = 7,
        Sound = "spell_lightning",
    });

    public static Template<Effect> Fireball { get; } = Effect.Template("Fireball", new(0.55f, "burning_ground")
    {
        Scale = 1.7f,
        Particles = ["Flame", "Sparks", "Embers"],
        Density = 5,
        Height = 0.6f,
        Light = Fire,
        LightStrength = 7,
        Sound = "spell_fire",
    });

    public static Template<Effect> BurningGround { get; } = Effect.Template("Burning ground", new(3, "burning_ground")
    {
        Particles = ["Embers"],
        Density = 5,
        Height = 0.3f,
        Light = Fire,
        LightStrength = 5,
    });

    public static Template<Effect> Heal { get; } = Effect.Template("Heal", new(0.9f, "ring_green")
    {
        Particles = ["Magic"],
        Density = 3,
        Height = 0.6f,
        Light = Life,
        Sound = "spell_heal",
    });

    public static Template<Effect> Poison { get; } = Effect.Template("Poison", new(1.4f, "poison_effect")
    {
        Light = Life,
        LightStrength = 1.5f,
        Sound = "poison",
    });

    public static Template<Effect> Trap { get; } = Effect.Template("Trap", new(0.8f, "trap_effect") { Particles = ["Sparks"], Sound = "trap" });

    public static Template<Effect> Teleport { get; } = Effect.Template("Teleport", new(0.9f, "ring_blue")
    {
        Particles = ["Portal"],
        Density = 4,
        Height = 0.4f,
        Light = Arcane,
        LightStrength = 5,
        Sound = "teleport",
    });

    public static Template<Effect> Vanish { get; } = Effect.Template("Vanish", new(0.6f, "ring_violet")
    {
        Particles = ["Smoke", "Magic"],
        Density = 6,
        Light = Violet,
        Sound = "spell_invisibility",
    });

    public static Template<Effect> Reappear { get; } = Effect.Template("Reappear", new(0.6f) { Particles = ["Magic"], Density = 4, Light = Violet });

    public static Template<Effect> Pounce { get; } = Effect.Template("Pounce", new(0.4f, "ring_blue")
    {
        Scale = 1.3f,
        Particles = ["Sparks", "Smoke"],
        Density = 4,
        Height = 0.2f,
    });

    public static Template<Effect> Flare { get; } = Effect.Template("Flare", new(0.5f)
    {
        Particles = ["Flame", "Embers"],
        Density = 3,
        Height = 1.2f,
        Light = Fire,
        LightStrength = 4,
    });
}
