using Vantor.Combat;
using Vantor.Combat.Encounter;
using Vantor.Combat.Masteries;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Spells between fights. In a fight the fight itself listens to the spell book.</summary>
partial class DungeonMain
{
    /// <summary>Never ends by itself: the hero casts as he walks.</summary>
    async Task CastSpellsAsync(RunPass pass, CancellationToken token)
    {
        while (true)
        {
            SpellMastery spell = await _ui.SpellBook!.WhenSpellAsync(token);
            if (!pass.Movement.IsCancellationRequested)
                Cast(spell, _ui.SpellBook.EnemyEncounterInRange);
        }
    }

    void Cast(SpellMastery spell, EncounterContainer? target)
    {
        int cost = SimulationDebugOptions.Instance.ManaCostOf(spell);
        bool isAttack = spell is FireballMastery or LightningMastery;
        string? refusal = _hero.Mana < cost ? "Not enough mana" : isAttack && target == null ? "No enemy in range" : null;
        if (refusal != null)
        {
            _avatar.AnimateStatusText(refusal, PlayerTweakable.Instance.Effects.ManaColor, 0);
            return;
        }
        if (isAttack)
            Attack(target!, spell);
        else if (spell is HealMastery heal)
            Heal(heal, cost);
        else if (spell is InvisibilityMastery invisibility)
            Vanish(invisibility);
        Stats.AddOutCombatSpell(spell.Name);
    }

    /// <summary>The mana is paid in the fight that the spell starts.</summary>
    void Attack(EncounterContainer target, SpellMastery spell)
    {
        foreach (EnemyEncounter group in target.Encounters.OfType<EnemyEncounter>().ToList())
            group.ResolveOutOfCombatSpellAsync(spell, _hero, _avatar, _pet.OrNull, _ui, _lootGenerator, _run.Token).Drop(this);
    }

    void Heal(HealMastery spell, int cost)
    {
        _hero.TrackProgress(ProgressEvent.Heal, true);
        _hero.MarkTutorialStepSeen(TutorialInstructionStep.Heal);
        if (_pet.ShareHealing(spell.HealAmount) > 0)
            _pet!.SpellEffect(spell, _pet.Position);
        _avatar.AnimateHealth(_hero.AddHealth(spell.HealAmount), false, displayZero: true);
        Pay(cost);
        _avatar.CoSpellEffect(spell, _avatar.Position, castingAnimation: false, size: 0, Token).Drop(this);
    }

    void Vanish(InvisibilityMastery spell)
    {
        _hero.TrackProgress(ProgressEvent.Invisibility, true);
        Pay(spell.ManaCost);
        _avatar.SetInvisibleRemainingTime(spell.Duration);
    }

    void Pay(int mana) => _avatar.AnimateMana(_hero.AddMana(-mana), displayZero: false);
}
