using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Enemies;

/// <summary>What sets one kind of enemy apart to the eye and the ear, beyond its model.</summary>
/// <param name="Projectile">Exactly those have one whose record says that they shoot.</param>
sealed record EnemyLook(string AttackClip, string AttackSound, Template<Projectile>? Projectile = null, bool IsArmoured = false, bool IsBoss = false)
{
    static readonly Template<Effect> Puff = Effect.Template("Dying", new(0.6f) { Burst = (ParticleStyles.Puff, 16), Height = 0.5f });

    static readonly Template<Effect> Downfall = Effect.Template("Downfall", new(1.4f, "runes_violet")
    {
        Scale = 2.4f,
        Particles = [ParticleStyles.Portal],
        Density = 3,
        Burst = (ParticleStyles.Sparks, 80),
        Light = Colour.Parse("#c9a0ff"),
        LightStrength = 7,
    });

    public static Template<Effect> Waking { get; } =
        Effect.Template("Waking", new(0.7f, "runes_violet") { Particles = [ParticleStyles.Smoke], Density = 4, Height = 0.2f });

    public Template<Effect> Dying => IsBoss ? Downfall : Puff;

    public CharacterAudioEvents Sounds { get; } = new()
    {
        AlertAudioEvent = IsBoss ? "boss_alert" : "alert",
        AttackAudioEvent = AttackSound,
        HitAudioEvent = IsArmoured ? "sword_hit" : "thud",
        DeathAudioEvent = IsBoss ? "boss_death" : "foe_death",
    };
}
