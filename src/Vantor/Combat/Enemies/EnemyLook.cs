using Vantor.Combat.Presentation;
using Vantor.Gameplay.Models;

namespace Vantor.Combat.Enemies;

/// <summary>What sets one kind of enemy apart to the eye and the ear, beyond its model.</summary>
/// <param name="Projectile">Exactly those have one whose record says that they shoot.</param>
sealed record EnemyLook(string AttackClip, string AttackSound, Template<Projectile>? Projectile = null, bool IsArmoured = false)
{
    public static Template<Effect> Waking { get; } =
        Effect.Template("Waking", new(0.7f, "runes_violet") { Particles = [ParticleStyles.Smoke], Density = 4, Height = 0.2f });

    public static Template<Effect> Dying { get; } = Effect.Template("Dying", new(0.6f) { Burst = (ParticleStyles.Puff, 16), Height = 0.5f });

    public CharacterAudioEvents Sounds { get; } = new()
    {
        AlertAudioEvent = "alert",
        AttackAudioEvent = AttackSound,
        HitAudioEvent = IsArmoured ? "sword_hit" : "thud",
        DeathAudioEvent = "foe_death",
    };
}
