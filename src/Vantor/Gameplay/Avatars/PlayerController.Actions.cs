using Vantor.Combat.Masteries;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Avatars;

/// <summary>What he does besides walking and striking: spells, bashes, escapes, fishing and dying.</summary>
partial class PlayerController
{
    /// <summary>The seconds in which he gathers himself before a bash, runs up, and throws himself forward.</summary>
    const float BashPause = 0.12f, BashRunUp = 0.42f, BashLunge = 0.12f;

    /// <summary>The length of the lunge, in metres.</summary>
    const float LungeLength = 0.7f;

    string _lastTrigger = "";

    bool IsDead => _lastTrigger == "Death";

    /// <summary>Ends whatever he is doing, even being dead.</summary>
    public void Idle() => Begin("ToIdle");

    public void Die() => Begin("Death");

    public void Bash() => Begin("Bash");

    public void FishingStart() => Begin("StartFishing");

    public void FishingCatch() => Begin("CatchFish");

    /// <summary>Runs at a gate from the side to which <paramref name="bashDirection"/> points, and stops a metre before its middle.</summary>
    public async Task PlayBashAsync(SceneObject target, Vector3 bashDirection, bool takeDamage, Action? onHit, CancellationToken token)
    {
        Vector3 side = bashDirection.Length() > 1e-5f ? Vector3.Normalize(bashDirection) : Vector3.Zero;
        Vector3 strikePoint = target.Position + side, windUpPoint = strikePoint + (side * LungeLength);
        IsKinematic = true;
        try
        {
            Object.FaceTowards(windUpPoint);
            await Frame.Delay(BashPause, token);
            await MoveToPositionAsync(windUpPoint, BashRunUp, token);
            Bash();
            if (takeDamage)
                Animator.Trigger("TakeDamage");
            await MoveToPositionAsync(strikePoint, BashLunge, token);
            if (!IsDestroyed)
                onHit?.Invoke();
        }
        finally
        {
            if (!IsDestroyed)
                IsKinematic = false;
        }
    }

    /// <param name="size">The radius of the ground that a fireball sets alight.</param>
    public async Task CoSpellEffect(SpellMastery? spellMastery, Vector3 position, bool castingAnimation, float size, CancellationToken token)
    {
        if (castingAnimation)
            await PlayHiding(_held, () => Begin("CastSpell"), PlayerTweakable.Instance.SpellCooldownDuration, token);
        switch (spellMastery)
        {
            case FireballMastery fireball:
                Object.Spawn(Effects.Fireball, position);
                if (fireball.DotDamage > 0)
                    Object.Scene.Create(Effects.BurningGround, position, fire => (fire.Radius, fire.Seconds) = (size, fireball.DotDuration));
                break;
            case LightningMastery:
                Object.Spawn(Effects.Lightning, position);
                break;
            case HealMastery:
                Object.Spawn(Effects.Heal, position);
                break;
        }
    }

    /// <summary>He vanishes where he stands, and appears wherever he has been put meanwhile.</summary>
    public async Task CoTeleport(CancellationToken token)
    {
        await PlayHiding(Visual, () => Object.Spawn(Effects.Teleport, Position, Object.Rotation), PlayerTweakable.Instance.TeleportDuration, token);
        Begin("Teleport");
    }

    public async Task CoEscape(CancellationToken token)
    {
        Begin("Escape");
        Object.Spawn(Effects.Dash, Position);
        await Frame.Delay(PlayerTweakable.Instance.EscapeAnimationDuration, token);
    }

    static async Task PlayHiding(SceneObject? hidden, Action start, float seconds, CancellationToken token)
    {
        hidden.OrNull?.IsActive = false;
        try
        {
            start();
            await Frame.Delay(seconds, token);
        }
        finally
        {
            hidden.OrNull?.IsActive = true;
        }
    }

    /// <summary>Of two actions in one frame the later counts, and a dead hero only gets up again.</summary>
    void Begin(string trigger)
    {
        if (IsDead && trigger != "ToIdle")
            return;
        Animator.Withdraw(_lastTrigger);
        Animator.Withdraw("TakeDamage");
        Animator.Trigger(_lastTrigger = trigger);
        _hasBlowsToDeal &= trigger != "Death";
    }
}
