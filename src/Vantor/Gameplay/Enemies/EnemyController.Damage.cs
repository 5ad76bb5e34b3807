/*
 * Applies damage and effects to an enemy, shows them, and carries a killing blow through to the
 * burial. CoTakeDamage lowers Health before its first wait, then updates the bar, number and blow
 * after the delay, and awaits Die if the caller says that the enemy is dead. Poison and burn
 * damage goes through a tally each, whose leftovers ShowLapsedDamageOverTime puts on show. The
 * flag _isDying lets the death start once and flushes those tallies.
 */
using Vantor.Audio;
using Vantor.Combat;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using static Vantor.Combat.HealthChangeSource;

namespace Vantor.Gameplay.Enemies;

partial class EnemyController
{
    const float HitPauseSeconds = 0.06f, FlashStrength = 0.55f, FlashSeconds = 0.15f;
    const float LootRevealProgress = 0.4f;

    /// <summary>In a crowd, the bars that are changing lie in front.</summary>
    const int WoundedSignOrder = 1;

    readonly DamageTally _poisonTally = new();
    readonly DamageTally _fireTally = new();
    SceneObject _characterEffectSpawnPoint = null!;
    Affliction _stun = null!;
    Affliction _poison = null!;
    IReadOnlyList<SceneObject> _lootVisuals = [];
    bool _isDying;

    /// <summary>Hidden objects that its death will reveal.</summary>
    public void SetLoot(IReadOnlyList<SceneObject> lootVisuals) => _lootVisuals = lootVisuals;

    /// <summary>Takes the damage off at once, shows it after a delay, and if it kills, plays the death through to the burial.</summary>
    public async Task CoTakeDamage(int damage, HealthChangeSource source, bool isDead, float delay, bool isFinalFromOvertime, CancellationToken token)
    {
        // The caller decides about death: damage that brings Health to 0 without isDead doesn't
        // start Die.
        Health = isDead ? 0 : int.Max(0, Health - damage);
        DamageTally? tally = source switch { PoisonWeaponDamage => _poisonTally, FireSpellDamageOverTime => _fireTally, _ => null };
        // A tally returns 0 while it holds damage back. Ten bites of 3 give nine zeros and then
        // 30, unless a final bite comes sooner.
        int number = tally?.Add(damage, isFinalFromOvertime) ?? damage;
        if (delay > 0)
            await Frame.Delay(delay, token);

        _sign.Canvas.Order = WoundedSignOrder;
        // Counts down from what the bar shows and not from Health, which later hits may already
        // have lowered. With 50 health and delayed hits of 10 and 15, the bar goes to 40 and then
        // 25, while Health is 25 from the start.
        _healthBar.Health = isDead ? 0 : int.Max(0, _healthBar.Health - damage);
        ShowNumber(number, source);
        if (tally is null)
            ShowBlow(source);
        // A second killing blow during the death still shows its damage but doesn't start another
        // death.
        if (isDead && !_isDying)
            await Die(token);
    }

    public void DisplayAffixEffect(AffixFlags affix, float progress)
    {
        var effects = PlayerTweakable.Instance.Effects;
        // Only the first match is shown, so a stun hides a poison or dodge passed in the same
        // call.
        if ((affix & (AffixFlags.AttackStun | AffixFlags.FirstStrikeAllStun)) != 0)
        {
            // Progress above 0 asks for the icon and mark, 0 or less for their removal. Both wait
            // for the same delay, but the legs stop at once.
            _stun.Show(progress > 0, effects.DelayBeforeDamageEffect);
            SetWalkingAnimationSpeed(0);
        }
        else if (affix.HasFlag(AffixFlags.FirstStrikePoison))
        {
            _poison.Show(progress > 0, effects.DelayBeforeDamageEffect);
        }
        else if (affix.HasFlag(AffixFlags.Dodge))
        {
            _characterEffectContainer?.DisplayDodge(_characterEffectSpawnPoint);
        }
    }

    void ShowNumber(int damage, HealthChangeSource source)
    {
        // Drops the zeros of a tally that holds back or is empty.
        if (damage <= 0)
            return;

        (EffectIcon icon, Colour colour) = StyleOf(source);
        float scatter = PlayerTweakable.Instance.Effects.PlayerDamageEffectPositionOffset;
        _characterEffectContainer?.DisplayBattleDamageTextAsEffect(_characterEffectSpawnPoint, icon, damage, colour, delay: 0, scatter);
    }

    /// <summary>Flash, sparks and sound, and a body that gives way, even in the middle of its own attack.</summary>
    void ShowBlow(HealthChangeSource source)
    {
        VantorAudio.HandleAudioEvent(_look.Sounds.HitAudioEvent, Object);
        _model.Flash(StyleOf(source).Colour.WithAlpha(FlashStrength), FlashSeconds);
        if (source.IsDirectWeaponDamage())
            Footing.Object.Create(Effects.HitFlash, _projectileTarget.LocalPosition - Vector3.UnitY);
        // The hit clip plays only if the enemy idles and isn't on a step; the freeze and recoil
        // below come regardless.
        if (Idling() && _step is null)
            Animator.Trigger(EnemyStates.Hit);

        // A critical hit doubles both the pause, from 0.06 to 0.12 seconds, and the recoil.
        float force = source == CriticalWeaponDamage ? 2 : 1;
        Animator.Freeze(HitPauseSeconds * force);
        Recoil(force);
    }

    void ShowLapsedDamageOverTime()
    {
        // Take empties the tally, so repeated calls while it is dying show the rest once and then
        // nothing.
        if (_poisonTally.HasLapsed || _isDying)
            ShowNumber(_poisonTally.Take(), PoisonWeaponDamage);
        if (_fireTally.HasLapsed || _isDying)
            ShowNumber(_fireTally.Take(), FireSpellDamageOverTime);
    }

    async Task Die(CancellationToken token)
    {
        _isDying = true;
        _onDeath?.Invoke(this);
        Animator.Trigger(EnemyStates.Death);
        FinishFight();
        _moments.OnAttackEnd?.Invoke();
        // The clip's events may not come any more, so the strikes left are run now and their
        // targets still hear of them: a blow at once, a shot on arrival.
        while (_strikes.Count > 0)
            StrikeNext();

        // Loot appears 40% into the death clip, while the body still lies there.
        await Frame.Until(() => Animator is { State: EnemyStates.Death, Progress: >= LootRevealProgress }, token);
        foreach (SceneObject loot in _lootVisuals)
            loot.IsActive = true;

        await Frame.Until(() => Animator.IsAtEnd, token);
        EnemyTweakable burial = EnemyTweakable.Instance;
        Vector3 grave = Object.LocalPosition - Vector3.UnitY * burial.BurialDepth;
        await Object.MoveTo(grave, new(burial.BurialDuration, Ease.In, Delay: burial.PreBurialDelay), token);
        Object.IsActive = false;
    }

    static (EffectIcon Icon, Colour Colour) StyleOf(HealthChangeSource source)
    {
        var effects = PlayerTweakable.Instance.Effects;
        return source switch
        {
            FirstStrikeWeaponDamage => (EffectIcon.FirstStrikeDamage, effects.EnemyDamageColor),
            CriticalWeaponDamage => (EffectIcon.CriticalDamage, effects.EnemyDamageColor),
            PoisonWeaponDamage => (EffectIcon.Poison, effects.PoisonColor),
            LightningWeaponDamage or LightningSpellDamage => (EffectIcon.Lightning, effects.LightningColor),
            FireSpellDamageOverTime or FireballSpellDamage => (EffectIcon.Fire, effects.FireColor),
            PetPassiveDamage or PetActiveDamage => (EffectIcon.PetDamage, effects.PetDamageColor),
            _ => (EffectIcon.None, effects.EnemyDamageColor),
        };
    }
}
