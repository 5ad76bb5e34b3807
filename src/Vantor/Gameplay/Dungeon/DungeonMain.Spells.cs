/*
 * Polls the spell book once a frame while the hero walks, and casts what was pressed. Cast checks
 * mana and targets, then hands the spell to the method for its kind. Attacks start fights that run
 * as tasks of their own, while healing and invisibility take effect and are paid at once.
 */
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Fights;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Spells between fights. In a fight the fight itself listens to the spell book.</summary>
partial class DungeonMain
{
    /// <summary>Never ends by itself: the hero casts as he walks. What is pressed while anything else has stopped him is dropped.</summary>
    async Task WhenButtonInterruptDungeonAsync(RunPass pass, CancellationToken token)
    {
        while (true)
        {
            await Frame.Next(token);
            // The order of the tests matters. During a fight the press isn't taken here at all,
            // but once movement is cancelled it is taken first and then discarded, so it can't go
            // off in a later pass.
            if (!_isFighting && _ui.SpellBook!.TakePressed() is { } spell && !pass.Movement.IsCancellationRequested)
                Cast(spell, _ui.SpellBook.EnemyEncounterInRange);
        }
    }

    void Cast(SpellMastery spell, EncounterContainer? target)
    {
        int cost = SimulationDebugOptions.Instance.ManaCostOf(spell);
        bool isAttack = spell is FireballMastery or LightningMastery;
        // Groups without a living enemy are left out, and a null container gives an empty array,
        // which refuses an attack below.
        EnemyEncounter[] targets = [.. target.OrNull?.Encounters.OfType<EnemyEncounter>().Where(group => group.LivingEnemies.Any()) ?? []];
        // Mana is tested first, so its message wins when both are lacking. Mana equal to the cost
        // is enough.
        string? refusal = _characterData.Mana < cost ? "Not enough mana" : isAttack && targets.Length == 0 ? "No enemy in range" : null;
        if (refusal != null)
        {
            _playerController.AnimateStatusText(refusal, PlayerTweakable.Instance.Effects.ManaColor, 0);
            return;
        }
        if (isAttack)
            Attack(targets, spell);
        else if (spell is HealMastery heal)
            Heal(heal, cost);
        else if (spell is InvisibilityMastery invisibility)
            Vanish(invisibility);
        // A refused spell has returned above and isn't counted.
        Stats.AddOutCombatSpell(spell.Name);
    }

    /// <summary>The mana is paid in the fight that the spell starts.</summary>
    void Attack(EnemyEncounter[] targets, SpellMastery spell)
    {
        foreach (EnemyEncounter group in targets)
        {
            // Runs under the run's token instead of the pass's, so the fight can outlast the pass
            // that started it.
            group.ResolveOutOfCombatSpellAsync(
                spell, _characterData, _playerController, _petController.OrNull, _ui, _lootGenerator, _dungeonCts.Token).Drop(this);
        }
    }

    void Heal(HealMastery spell, int cost)
    {
        _characterData.TrackProgress(ProgressEvent.Heal, true);
        _characterData.MarkTutorialStepSeen(TutorialInstructionStep.Heal);
        if (_petController.ShareHealing(spell.HealAmount) > 0)
            _petController!.SpellEffect(spell, _petController.Position);
        _playerController.AnimateHealth(_characterData.AddHealth(spell.HealAmount), false, displayZero: true);
        Pay(cost);
        _playerController.CoSpellEffect(spell, _playerController.Position, castingAnimation: false, size: 0, Token).Drop(this);
    }

    void Vanish(InvisibilityMastery spell)
    {
        _characterData.TrackProgress(ProgressEvent.Invisibility, true);
        Pay(spell.ManaCost);
        _playerController.SetInvisibleRemainingTime(spell.Duration);
    }

    void Pay(int mana) => _playerController.AnimateMana(_characterData.AddMana(-mana), displayZero: false);
}
