using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Marks the beginning of a state with an effect, a change of the model's look, or a motion of its object.</summary>
public sealed class ApplyEffectsAnimatorBehaviour : AnimatorBehaviour
{
    public Template<Effect>? SpawnEffect { get; set; }
    public Vector3 SpawnOffset { get; set; }

    /// <summary>Whether the effect faces as the creature does, and not north.</summary>
    public bool UseRootRotation { get; set; }

    public Action<ModelView>? ChangeMaterial { get; set; }

    /// <summary>The name of a motion of the object's <see cref="MotionPlayer"/>.</summary>
    public string? PlayMotion { get; set; }

    protected override void OnStateEnter(Animator animator)
    {
        if (SpawnEffect != null)
        {
            Effect effect = Object.Create(SpawnEffect, SpawnOffset);
            if (!UseRootRotation)
                effect.Object.Rotation = Quaternion.Identity;
        }
        if (Object.Get<ModelView>() is { } view)
            ChangeMaterial?.Invoke(view);
        if (PlayMotion != null)
            Object.Get<MotionPlayer>()?.Play(PlayMotion);
    }
}
