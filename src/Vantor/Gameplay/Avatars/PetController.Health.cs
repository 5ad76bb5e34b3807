/*
 * Keeps a pet's health and shows what happens to it. InitializeHealth sets the start value, the
 * threshold and the bar; from then on each change goes through the Health setter, which updates
 * the bar and reports when health becomes low or stops being so. Die plays the end and hides the
 * pet.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Avatars;

/// <summary>Wounds, healing and death. Only a tiger has health; the others always have 0.</summary>
partial class PetController
{
    HealthBar _healthBar = null!;
    Action<bool>? _onLowHealth;
    int _lowHealthThreshold;

    public int Health
    {
        get;
        set
        {
            // With a threshold of 15, a fall from 20 to 12 reports true and a rise from 12 to 18
            // reports false. A fall from 20 to 0 reports true and then false, so the warning
            // doesn't outlast the pet.
            bool wasLow = field <= _lowHealthThreshold, isLow = value <= _lowHealthThreshold;
            _healthBar.Health = field = value;
            if (isLow && !wasLow)
                _onLowHealth?.Invoke(true);
            if ((wasLow && !isLow) || value <= 0)
                _onLowHealth?.Invoke(false);
        }
    }

    /// <summary>Returns what really changed. There is no upper limit, and a dead pet stays dead.</summary>
    public int AddHealth(int delta)
    {
        int before = Health;
        // With 10 left, a delta of -25 leaves 0 and returns -10.
        if (before >= 1)
            Health = Math.Max(0, before + delta);
        return Health - before;
    }

    public void AnimateHealth(int delta, bool isDamage, bool fromBattle, Template<Effect>? hitFx = null, Vector3 hitFxOffset = default)
    {
        if (delta == 0)
            return;
        if (isDamage)
            Play(_audioEvents.DamageAudioEvent);
        ShowHealthChange(delta, isDamage, fromBattle, hitFx, hitFxOffset);
    }

    public void DisplayAffixEffect(AffixFlags affix)
    {
        if (affix.HasFlag(AffixFlags.Dodge))
            ShowDodge();
    }

    public void SpellEffect(SpellMastery? spellMastery, Vector3 position)
    {
        if (spellMastery is HealMastery)
            Show(Effects.Heal, position);
    }

    /// <summary>It falls, sinks into the ground and is hidden.</summary>
    public async Task Die()
    {
        Play(_audioEvents.DeathAudioEvent);
        Animator.Trigger("Death");
        // The state is checked too, as IsAtEnd alone could be true of the clip before.
        await Frame.Until(() => Animator is { State: "Death", IsAtEnd: true }, Token);
        (_hero, _walker.IsEnabled) = (null, false);
        // Pets are buried by the settings for enemies. Only Visual sinks; the object stays in
        // place until it is hidden.
        EnemyTweakable burial = EnemyTweakable.Instance;
        await Visual.MoveTo(new(0, -burial.BurialDepth, 0), new(burial.BurialDuration, Ease.In, Delay: burial.PreBurialDelay));
        Object.IsActive = false;
    }

    void InitializeHealth(Action<bool>? onLowHealth, bool shouldShowHealthBar)
    {
        Health = Pet.InitialHealth;
        // Whole numbers, rounded down: 50 health at 25 percent gives 12.
        _lowHealthThreshold = Pet.InitialHealth * PetsTweakable.Instance.LowHelathThresholdPercent / 100;
        _healthBar.Configure(Health, isRequiredMonster: false);
        _healthBar.Object.IsActive = shouldShowHealthBar && Health > 0;
        // Set last, so that the first value of Health isn't reported to the new listener.
        _onLowHealth = onLowHealth;
    }
}
