using Vantor.GameData.Tuning;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Avatars;

/// <summary>What the hero and his pet have in common: a figure that fights move about, that enemies aim at, and that numbers float over.</summary>
public abstract class AvatarController : Component
{
    /// <summary>The least seconds between one floating text and what came before it.</summary>
    private protected const float TextSpacing = 0.3f;

    /// <summary>The seconds for which the picture of a figure stands still when it deals a blow or takes one.</summary>
    private protected const float HitPause = 0.06f;

    /// <summary>Short and faint enough that a swarm doesn't bleach him for the whole fight.</summary>
    const float FlashStrength = 0.45f, FlashSeconds = 0.14f;

    double _lastDeferredEffectTime;

    public Model Visual { get; private set; } = null!;

    /// <summary>Where the figure is seen. A pet steps aside in a fight; the hero never does.</summary>
    public Footing Footing { get; private set; } = null!;

    private protected Animator Animator => Visual.Animator;

    private protected CharacterAnimationEventHandler Events { get; private set; } = null!;

    /// <summary>Where floating texts start.</summary>
    private protected SceneObject DamageRoot { get; private set; } = null!;

    private protected CharacterEffectContainer? EffectContainer { get; set; }

    private protected TimedMovement Movement => field ??= new(Object);

    private protected static PlayerTweakable.EffectsTweakable Looks => PlayerTweakable.Instance.Effects;

    public Vector3 GetProjectileTargetPosition() => Footing.Place + new Vector3(0, Visual.Info.Height * 0.6f, 0);

    /// <summary>Books the next moment for something that floats up, so that a burst can be read, and returns the seconds until then.</summary>
    public float GetDelayForNextDeferredEffect(float minDelayAfterLastEffect, float minDelayFromNow)
    {
        _lastDeferredEffectTime = Math.Max(_lastDeferredEffectTime + minDelayAfterLastEffect, Time.Elapsed + minDelayFromNow);
        return (float)(_lastDeferredEffectTime - Time.Elapsed);
    }

    private protected void BuildFigure(string model, StateMachine machine)
    {
        Footing = Footing.Below(Object, model);
        Visual = Footing.Object.AddModel(model, machine: machine);
        Visual.Add<AttackAnimatorBehaviour>().Fighter = GetType();
        Events = Visual.Add<CharacterAnimationEventHandler>();
        DamageRoot = Footing.Object.Child("Damage root", at: new(0, Visual.Info.Height + 0.3f, 0));
    }

    /// <summary>Call it together with the attack's trigger: the clip is hurried so that it is over before the next attack.</summary>
    private protected void PaceAttack(float timeToNextAttack)
    {
        Animator.Set(AttackAnimatorBehaviour.LastTimeToFinishAttack, (float)Time.Elapsed + timeToNextAttack);
        Animator.Set("Speed", 0);
    }

    /// <summary>Returns the seconds until the number appears. The body reacts at once, and so does the number of an enemy's blow.</summary>
    private protected float ShowHealthChange(int delta, bool isDamage, bool fromBattle, Template<Effect>? hitFx, Vector3 hitFxOffset)
    {
        // A swarm strikes faster than the queue moves, and its numbers would still be coming long after the fight.
        bool isBlow = isDamage && fromBattle && hitFx != null;
        float delay = isBlow ? 0 : GetDelayForNextDeferredEffect(TextSpacing, 0);
        Colour colour = isDamage ? Looks.PlayerDamageColor : Looks.HealingColor;
        EffectContainer.OrNull?.DisplayEffect(
            DamageRoot, isDamage ? EffectIcon.None : EffectIcon.Heal, colour, delta, displayPlus: false, displayPercent: false, showLabel: true,
            delay, fromBattle && isDamage, isDamage ? Looks.PlayerDamageEffectPositionOffset : 0);
        if (hitFx != null)
            Footing.Object.Create(hitFx, hitFxOffset);
        if (delta != 0)
            Visual.Flash(colour.WithAlpha(FlashStrength), FlashSeconds);
        if (delta != 0 && isDamage)
            Flinch();
        return delay;
    }

    private protected void ShowDodge() => EffectContainer.OrNull?.DisplayDodge(DamageRoot);

    /// <summary>Only a figure at rest reels. One that is busy jolts, for its own blow must still land.</summary>
    void Flinch()
    {
        if (Animator.Clip.Name is "Idle" or "CombatIdle")
            Animator.Trigger("Flinch");
        else
            Animator.Freeze(HitPause);
    }

    /// <summary>A flinch is for its own frame: it must not wait behind an attack that began in the same one.</summary>
    protected override void OnCreate() => Animator.Entered += _ => Animator.Withdraw("Flinch");
}
