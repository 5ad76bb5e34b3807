using Vantor.Combat.Masteries;
using Vantor.Gameplay.Encounters;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>The four spells of the HUD. It shows which can be cast and reports presses; casting is up to the run and the fight.</summary>
public sealed partial class SpellBook : Component
{
    SpellMastery? _pressed;

    public EncounterContainer? EnemyEncounterInRange { get; set; }

    public void Initialize(int mana, int fireballMasteryLevel, int lightningMasteryLevel, int healMasteryLevel, int invisibilityMasteryLevel)
    {
        _lightning.Initialize(lightningMasteryLevel > 0 ? LightningRecord.MasteryFromCSV(lightningMasteryLevel) : null);
        _fireball.Initialize(fireballMasteryLevel > 0 ? FireballRecord.MasteryFromCSV(fireballMasteryLevel) : null);
        _heal.Initialize(healMasteryLevel > 0 ? HealRecord.MasteryFromCSV(healMasteryLevel) : null);
        _invisibility.Initialize(invisibilityMasteryLevel > 0 ? InvisibilityRecord.MasteryFromCSV(invisibilityMasteryLevel) : null);
        Refresh(mana);
    }

    public void Refresh(int mana)
    {
        foreach (SpellButton spell in _spells)
            spell.Refresh(mana, EnemyEncounterInRange != null);
    }

    /// <summary>The first press since the last call. The run asks in every frame, and a fight in every tick.</summary>
    public SpellMastery? TakePressed()
    {
        SpellMastery? spell = _pressed;
        _pressed = null;
        return spell;
    }

    public async Task<SpellMastery> WhenSpellAsync(CancellationToken token)
    {
        SpellMastery? chosen = null;
        await Frame.WhenAny(token, [.. _spells.Select(Choosing)]);
        return chosen!;

        Func<CancellationToken, Task> Choosing(SpellButton spell) => async race =>
        {
            SpellMastery pressed = await spell.WhenTapAsync(race);
            chosen ??= pressed;
        };
    }
}
