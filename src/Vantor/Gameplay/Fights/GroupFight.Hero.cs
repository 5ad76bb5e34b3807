/*
 * Builds the hero's entity for the simulation and turns its reports into animation, health, mana
 * and statistics. CreateHero wires the callbacks, and the simulation drives everything from there.
 * Health changes at once, but the number of a weapon blow waits: OnHeroAttack opens its hits in
 * OpenHits, and they are shown when the animation or the timer lands them. Spells are counted only
 * when cast by hand, yet shown either way.
 */
using Vantor.Combat;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Fights;

partial class GroupFight
{
    /// <summary>
    /// Join puts a new entity here, so don't keep a reference to the old one across it.
    /// </summary>
    public CombatEntity Hero { get; private set; }

    /// <summary>The fight may go on all the same, as long as the tiger stands.</summary>
    public bool HasHeroFallen => !Hero.IsAlive;

    /// <summary>Takes the hero and his tiger out. The enemies stay as they are.</summary>
    public void Leave()
    {
        Simulation.RemovePlayers();
        // A leap still under way then finds itself unwanted in LandTiger and doesn't join.
        _leapingTiger = null;
    }

    /// <summary>
    /// Reads _party, which must be set first. Health and mana start from what the character has
    /// now, so a hero who rejoins isn't refilled.
    /// </summary>
    CombatEntity CreateHero()
    {
        (CharacterData hero, PlayerController avatar, _, _, _) = _party;
        CombatSpec spec = hero.GetCombatSpec(_party.IsPetAlive);
        return new(new(spec, hero.Health, hero.Mana, avatar.Position.ToSimulation(), TargetType.Monster, Taunting: false))
        {
            DebugOptions = SimulationDebugOptions.Instance,
            OnTargetChange = target => avatar.SetRotationTarget(ToFigure(target)),
            OnPositionChange = place => avatar.MoveToPosition(ToWorld(place), TickSeconds),
            OnManaChange = amount => avatar.AnimateMana(hero.AddMana(amount), displayZero: true),
            OnAffixEffect = effect => avatar.DisplayAffixEffect(effect.Affix, effect.Location is { } place ? AmidFigures(place) : null),
            OnHealthChange = OnHeroHealthChange,
            OnAttack = OnHeroAttack,
            OnSpellEffect = OnHeroSpellEffect,
            OnSpawnPet = OnSpawnPet,
            OnPetActionUsage = OnPetActionUsage,
            OnPetPassiveTrigger = OnPetPassiveTrigger,
            OnPetActionCooldownProgress = progress => _party.UI.PetButton.SetProgress(_party.CanPetAct ? progress.ToFloat() : 1),
        };
    }

    void OnHeroHealthChange(HealthChange change)
    {
        int applied = _party.Hero.AddHealth(change.Raw);
        if (!change.Source.IsDirectWeaponDamage())   // A blow's number is shown when it lands.
            _party.Avatar.AnimateHealth(Math.Abs(applied), change.Source.IsDamage(), fromBattle: true, displayZero: true);
        // Damage has a negative Raw, so subtracting it raises the total: -12 adds 12. Raw is
        // counted here, while the number on screen is what AddHealth applied.
        if (change.Source.IsDamage())
            Stats.DamageTaken -= change.Raw;
    }

    void OnHeroAttack(AttackReport attack)
    {
        Vector3[] aims = [.. attack.Hits.Select(hit => _views[hit.Target].GetProjectileTargetPosition())];
        // Read now and not on landing: a target that dies of something else in between would make
        // this hit look like the killing one.
        bool[] kills = [.. attack.Hits.Select(hit => !hit.Target.IsAlive)];
        float seconds = attack.TimeToAttack * TickSeconds;
        Action<int> land = _encounter.OpenHits.Open(_party.Avatar, attack.Hits.Length, seconds, i =>
        {
            ShowHit(attack.Hits[i], attack.Source, kills[i]);
            // Area damage hangs on the last hit, so that it is shown once per attack and not once
            // per target.
            if (i == attack.Hits.Length - 1 && attack.AreaDamage != 0)
                ShowHits(attack.AreaTargets.Select(target => new Hit(target, attack.AreaDamage)), HealthChangeSource.WeaponAreaDamage);
        });
        _swordTarget = _party.Hero.IsProjectileWeapon ? null : _views[attack.Hits[0].Target];
        _party.Avatar.SetRotationTarget(aims[0] with { Y = _floorHeight });
        _party.Avatar.Attack(aims, _party.Hero.IsProjectileWeapon, attack.MasteryStep, seconds, land);
    }

    void OnHeroSpellEffect(SpellEffect effect)
    {
        if (effect.IsManual)
            CountCast(effect.Spell);
        ShowSpell(effect.Spell, effect.Spell is FireballMastery ? AmidFigures(effect.Location) : ToFigure(effect.Location));
        _party.Avatar.SetWalkingAnimationSpeed(0);
    }

    /// <summary>
    /// Any other kind of spell passes through uncounted.
    /// </summary>
    void CountCast(SpellMastery spell)
    {
        CharacterData hero = _party.Hero;
        switch (spell)
        {
            case FireballMastery:
                hero.TrackProgress(ProgressEvent.Fireball, success: true);
                Stats.FireballUsed++;
                break;
            case LightningMastery:
                hero.TrackProgress(ProgressEvent.Lightning, success: true);
                Stats.LightningUsed++;
                break;
            case HealMastery:
                hero.TrackProgress(ProgressEvent.Heal, success: true);
                hero.MarkTutorialStepSeen(TutorialInstructionStep.Heal);
                Stats.HealUsed++;
                break;
        }
    }

    void ShowSpell(SpellMastery spell, Vector3 place) =>
        _party.Avatar.CoSpellEffect(spell, place, castingAnimation: false, _encounter.EncounterRadius, _encounter.Token).Drop(_encounter);

    /// <summary>
    /// Only shows the blow, with damage as a positive number or 0 for a dodge. OnHeroHealthChange
    /// has already taken the health.
    /// </summary>
    void ShowBlowOnHero(int damage)
    {
        if (damage == 0)
            _party.Avatar.DisplayAffixEffect(AffixFlags.Dodge);
        else
            _party.Avatar.AnimateHealth(damage, isDamage: true, fromBattle: true, Effects.HitFlash);
    }
}
