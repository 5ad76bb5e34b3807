/*
 * Shows the pet's skills and runs the tiger as a fighter of its own. OnSpawnPet creates the
 * tiger's entity, SendTiger starts the leap, and LandTiger adds the entity to the simulation.
 * Being called back or dying ends its part. _leapingTiger and Tiger hold the stage it is in, and
 * late callbacks check them before they act. Damage from skills and bites is shown through
 * OpenHits.
 */
using Vantor.Combat;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Models;
using Vantor.Hero.Quests;

namespace Vantor.Gameplay.Fights;

partial class GroupFight
{
    const float TigerTurnSeconds = 0.2f;

    /// <summary>No clip of a pet's skill takes longer to reach its hit.</summary>
    const float SkillSeconds = 1.5f;

    /// <summary>The tiger while it is in the air. It joins the fight only if it is still wanted when it lands.</summary>
    CombatEntity? _leapingTiger;

    /// <summary>While it fights as a fighter of its own.</summary>
    public CombatEntity? Tiger { get; private set; }

    /// <summary>
    /// Only a missing pet throws. A destroyed one is still returned, since its numbers stay
    /// readable.
    /// </summary>
    PetController Pet => _party.Pet ?? throw new InvalidOperationException("A pet acts in a fight to which none was brought.");

    /// <summary>A tiger at the hero's side gets its share of a tapped heal, paid for or not. One that fights casts its own.</summary>
    public void HealRestingPet(HealMastery heal)
    {
        // The order matters: ShareHealing does the healing, so it mustn't run while the tiger
        // fights for itself.
        if (Tiger is null && _party.Pet.ShareHealing(heal.HealAmount) > 0)
        {
            _party.Hero.CurrentDungeonStats.CurrentPetHealth = Pet.Health;
            Pet.SpellEffect(heal, Pet.Footing.Place);
        }
    }

    /// <summary>Calls a fighting tiger back, and lets any pet follow the hero again.</summary>
    public void ReleasePet()
    {
        // Resets the pet and its button only. Leave takes the entity out of the simulation.
        if (Tiger != null)
            RecallTiger();
        if (_party.Pet.OrNull is not { } pet)
            return;

        pet.IsKinematic = false;
        pet.SetCombatMode(false, null);
        // A pet with neither health nor uses left keeps its button at 1, as the cooldown callback
        // sets it.
        if (_party.CanPetAct)
            _party.UI.PetButton.SetProgress(0);
    }

    void OnPetPassiveTrigger(Vector2 place, IReadOnlyList<Hit> hits)
    {
        // Opened before the pet is asked to act: if it is gone, nobody calls land, and the timer
        // shows the hits after SkillSeconds.
        Action land = OpenSkill(hits, HealthChangeSource.PetPassiveDamage);
        Pet.OrNull?.UsePassiveSkill(hits.Count > 0 ? AmidFigures(place) : ToWorld(place), land);
    }

    void OnPetActionUsage(Vector2 place, IReadOnlyList<Hit> hits)
    {
        Pet.UseActiveSkill(AmidFigures(place), OpenSkill(hits, HealthChangeSource.PetActiveDamage));
        // Whatever isn't a phoenix counts as a dragon here. A tiger earns its progress by kills,
        // in OnTigerAttack.
        _party.Hero.TrackProgress(Pet.Pet.Action is PhoenixPetAction ? ProgressEvent.Phoenix : ProgressEvent.Dragon, success: true);
        _party.UI.PetButton.SetUsagesLeft(Pet.ActionUsagesLeft);
        CountPetSkill();
    }

    /// <summary>
    /// All hits of a skill land together as one. The source serves as the attacker's key, so a
    /// passive skill doesn't cut an active one short, while a second active skill first lands the
    /// one before.
    /// </summary>
    Action OpenSkill(IReadOnlyList<Hit> hits, HealthChangeSource source)
    {
        Action<int> land = _encounter.OpenHits.Open(attacker: source, count: 1, SkillSeconds, _ => ShowHits(hits, source));
        return () => land(0);
    }

    void CountPetSkill()
    {
        _party.Hero.CurrentDungeonStats.AddPetSkillUsed();
        Stats.PetUsed++;
    }

    void OnSpawnPet(PetAction? action, Vector2 place)
    {
        if (action is TigerPetAction leap)
        {
            SendTiger(CreateTiger(leap, place), ToWorld(place));
            return;
        }

        _leapingTiger = null;
        if (Tiger is { } tiger)
        {
            Simulation.RemovePlayer(tiger);
            RecallTiger();
        }
        Pet.PlayCallBackAudio();
    }

    void SendTiger(CombatEntity tiger, Vector3 place)
    {
        (_leapingTiger, _tigerSide) = (tiger, _melee.SideOf(AmidFigures(tiger.Spec.Position)));
        // The callback holds on to this very tiger, so that LandTiger can tell an old leap from a
        // new one.
        Pet.UseActiveSkill(place, () => LandTiger(tiger));
        Pet.DeactivatePetPassiveAbility();
        _party.UI.PetButton.SetSprite(Pet.Pet.DeactivateSprite);
        CountPetSkill();
    }

    void LandTiger(CombatEntity tiger)
    {
        // Say leap A is called back and leap B begins: A lands, finds B in the field and does
        // nothing. Had B not begun, both fields would be null and A's landing would send the pet
        // home.
        if (_leapingTiger == tiger)
        {
            (Tiger, _leapingTiger) = (tiger, null);
            tiger.Health = Pet.Health;   // It may have been healed in the air.
            Simulation.AddPlayer(tiger, shouldResetEnemyTargets: true);
        }
        else if (_leapingTiger is null && Tiger is null)
        {
            RecallTiger();
            Pet.IsKinematic = false;
        }
    }

    void RecallTiger()
    {
        // Cleared first, so that FightingPet is null and late moves and turns are dropped.
        Tiger = null;
        Pet.Recall();
        Pet.ActivatePetPassiveAbility();
        _party.UI.PetButton.SetSprite(Pet.Pet.ActivateSprite);
    }

    CombatEntity CreateTiger(TigerPetAction action, Vector2 place)
    {
        var tiger = new CombatEntity(FighterSpecs.Tiger(action, Pet.Health, place))
        {
            DebugOptions = SimulationDebugOptions.Instance,
            OnTargetChange = target => TurnTigerTo(ToFigure(target)),
            OnPositionChange = step => FightingPet?.MoveKinematicToPosition(ToWorld(step), TickSeconds),
            OnSpellEffect = effect => Pet.SpellEffect(effect.Spell, Pet.Footing.Place),
            OnHealthChange = OnTigerHealthChange,
            OnAttack = OnTigerAttack,
        };
        tiger.InitializeAttackCooldown(TicksPerSecond);
        return tiger;
    }

    /// <summary>A tiger that is called back still has its turn in that tick, which mustn't steer it off its way home.</summary>
    PetController? FightingPet => Tiger is null ? null : Pet;

    /// <summary>
    /// The pet turns about its object, but its figure stands Aside from it. Shifting the target
    /// back keeps the figure's line of sight: with Aside (1, 0) and a target at (1, 4), the object
    /// faces (0, 4), straight ahead.
    /// </summary>
    void TurnTigerTo(Vector3 figure) => FightingPet?.SetKinematicRotationTarget(figure - Pet.Footing.Aside.Raised(), TigerTurnSeconds);

    void OnTigerAttack(AttackReport attack)
    {
        Hit hit = attack.Hits[0];
        bool kills = !hit.Target.IsAlive;
        float seconds = attack.TimeToAttack * TickSeconds;
        Action<int> land = _encounter.OpenHits.Open(Pet, count: 1, seconds, _ =>
        {
            ShowHit(hit, HealthChangeSource.PetActiveDamage, kills);
            if (kills)
                _party.Hero.TrackProgress(ProgressEvent.Tiger, success: true);
        });
        TurnTigerTo(_views[hit.Target].FigurePosition);
        FightingPet?.Attack(seconds, () => land(0));
        // Without an attack clip nothing would land the hit before the timer, so it lands now.
        if (FightingPet is null)
            land(0);
    }

    void OnTigerHealthChange(HealthChange change)
    {
        int applied = Pet.AddHealth(change.Raw);
        _party.Hero.CurrentDungeonStats.CurrentPetHealth = Pet.Health;
        if (!change.Source.IsDirectWeaponDamage())
            Pet.AnimateHealth(Math.Abs(applied), change.Source.IsDamage(), fromBattle: true);
        if (!change.IsDead)
            return;

        // Not RecallTiger: a dead tiger neither walks home nor gets its passive ability back.
        Tiger = null;
        _party.UI.PetButton.SetSprite(Pet.Pet.ActivateSprite);
        _party.UI.PetButton.SetProgress(1);
        Pet.Die().Drop(Pet);
    }

    /// <summary>
    /// Only shows the blow. OnTigerHealthChange has already taken the health and left the number to
    /// this.
    /// </summary>
    void ShowBlowOnTiger(int damage)
    {
        if (damage == 0)
            Pet.DisplayAffixEffect(AffixFlags.Dodge);
        else
            Pet.AnimateHealth(damage, isDamage: true, fromBattle: true, Effects.HitFlash);
    }
}
