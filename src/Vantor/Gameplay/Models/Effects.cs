/*
 * Holds the shared templates of the effects, each a name with an EffectLook that gives the
 * lifetime first and then the model, if any. Spawning one runs the setup in Effect.Template on a
 * new object; the effect then plays its sound, ages and destroys itself. Particles stream until
 * the last 0.2 seconds and follow Density, whereas a Burst leaves once and ignores it.
 */
using static Engine.ParticleStyles;

namespace Vantor.Gameplay.Models;

/// <summary>
/// The effects of fights, spells, traps and water. All have their origin on the ground.
/// <code>Object.Spawn(Effects.Lightning, enemy.Position);</code>
/// </summary>
public static class Effects
{
    /// <summary>
    /// The colours must stay above the templates: static initialisers run from top to bottom, and
    /// each look reads its colour at once, so a colour declared further down would still have its
    /// default value.
    /// </summary>
    static readonly Colour Fire = Colour.Parse("#ff8030"), Arcane = Colour.Parse("#4d9bff"), Life = Colour.Parse("#70ff80");
    static readonly Colour Violet = Colour.Parse("#9a5cff"), Glare = Colour.Parse("#b8d8ff");

    /// <summary>
    /// Turned to the camera only once, at its start. Growth takes 0.1 seconds and fading 0.2, so a
    /// looping clip has its full size just for an instant.
    /// </summary>
    public static Template<Effect> HitFlash { get; } = Effect.Template(
        "Hit flash", new(0.3f, "hit_flash") { Scale = 0.72f, FacesCamera = true, Burst = (Sparks, 14) });

    /// <summary>
    /// The light hangs 0.4 + 0.8 = 1.2 above the ground. Its strength starts at 7 and is 7 * 0.7 =
    /// 4.9 after 0.2 seconds, when the fading begins.
    /// </summary>
    public static Template<Effect> Lightning { get; } = Effect.Template(
        "Lightning",
        new(0.4f, "lightning_bolt") { Burst = (Sparks, 40), Height = 0.4f, Light = Glare, LightStrength = 7, Sound = "spell_lightning" });

    public static Template<Effect> Fireball { get; } = Effect.Template(
        "Fireball",
        new(0.5f, "burning_ground") { Scale = 1.2f, Burst = (Explosion, 20), Light = Fire, LightStrength = 4, Sound = "spell_fire" });

    /// <summary>
    /// After 0.4 seconds the light settles at 2 * 0.4 = 0.8, and it fades from 2.8 seconds on, when
    /// the particles stop too.
    /// </summary>
    public static Template<Effect> BurningGround { get; } = Effect.Template(
        "Burning ground",
        new(3, "burning_ground") { Scale = 0.7f, Particles = [Flame, Embers], Density = 1.6f, Height = 0.1f, Light = Fire, LightStrength = 2 });

    /// <summary>
    /// The style needs its class name, since the bare name Heal means this property; Poison and
    /// Splash are alike.
    /// </summary>
    public static Template<Effect> Heal { get; } = Effect.Template(
        "Heal", new(0.9f, "runes_green") { Particles = [ParticleStyles.Heal], Density = 2, Height = 0.4f, Light = Life, Sound = "spell_heal" });

    public static Template<Effect> Poison { get; } = Effect.Template(
        "Poison", new(1.4f, "poison_effect") { Particles = [ParticleStyles.Poison], Light = Life, LightStrength = 1.5f, Sound = "poison" });

    public static Template<Effect> Trap { get; } = Effect.Template("Trap", new(0.8f, "trap_effect") { Burst = (Sparks, 24), Sound = "trap" });

    public static Template<Effect> Teleport { get; } = Effect.Template(
        "Teleport", new(0.9f, "runes_blue") { Particles = [Portal], Burst = (Magic, 50), Light = Arcane, LightStrength = 5, Sound = "teleport" });

    public static Template<Effect> Awakening { get; } = Effect.Template(
        "Awakening", new(0.9f, "runes_blue") { Burst = (Magic, 50), Light = Arcane, LightStrength = 4, Sound = "waypoint" });

    public static Template<Effect> Vanish { get; } = Effect.Template(
        "Vanish", new(0.6f, "runes_violet") { Particles = [Magic], Burst = (Puff, 24), Light = Violet, Sound = "spell_invisibility" });

    public static Template<Effect> Reappear { get; } = Effect.Template("Reappear", new(0.6f) { Particles = [Magic], Density = 4, Light = Violet });

    public static Template<Effect> Dash { get; } = Effect.Template("Dash", new(0.4f) { Burst = (Puff, 14), Height = 0.2f, Sound = "dash" });

    public static Template<Effect> Pounce { get; } = Effect.Template(
        "Pounce", new(0.4f, "runes_blue") { Scale = 1.3f, Burst = (Puff, 24), Height = 0.2f });

    /// <summary>
    /// Its width comes from Scale alone. With no streaming particles to spread, a Radius would only
    /// add the glow on the ground.
    /// </summary>
    public static Template<Effect> Shockwave { get; } = Effect.Template(
        "Shockwave", new(0.6f, "runes_violet") { Scale = 3.2f, Burst = (Puff, 50), Height = 0.3f, Light = Violet, LightStrength = 6 });

    public static Template<Effect> Inferno { get; } = Effect.Template(
        "Inferno", new(0.8f, "burning_ground") { Scale = 1.6f, Burst = (Explosion, 26), Light = Fire, LightStrength = 5 });

    public static Template<Effect> Flare { get; } = Effect.Template("Flare", new(0.4f) { Burst = (Sparks, 24), Height = 1.1f, Light = Fire });

    public static Template<Effect> Ripples { get; } = Effect.Template(
        "Ripples", new(0.7f) { Burst = (ParticleStyles.Splash, 12), Height = 0.1f });

    public static Template<Effect> Splash { get; } = Effect.Template(
        "Splash", new(0.7f, "fish") { Burst = (ParticleStyles.Splash, 40), Height = 0.1f, Sound = "splash" });
}
