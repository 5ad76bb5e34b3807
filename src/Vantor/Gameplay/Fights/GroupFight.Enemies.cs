/*
 * Turns what the simulation reports of an enemy into what its EnemyController shows. CreateEnemy
 * ties the two together by callbacks and enters them in _views, through which ShowHit finds the
 * figure of a struck entity. Statistics and loot are settled as soon as the simulation reports
 * them. Direct weapon and pet damage is left to ShowHit, while other damage is shown from
 * OnEnemyHealthChange after a delay.
 */
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Enemies;
using static Vantor.Combat.HealthChangeSource;

namespace Vantor.Gameplay.Fights;

partial class GroupFight
{
    /// <summary>Only the look of the spell, for affixes that borrow it.</summary>
    static readonly LightningMastery Spark = new(0, 0, 0, []);

    CombatEntity CreateEnemy(EnemyController view)
    {
        view.IsHomeward = false;
        // The fight starts from the shown health, which can trail. EnemyEncounter therefore lands
        // all open hits before it creates a GroupFight.
        var enemy = new CombatEntity(FighterSpecs.Enemy(view.Definition, view.Health, view.Position.ToSimulation(), StaticRandom.Shared))
        {
            OnTargetChange = target => view.SetRotationTarget(ToWorld(target)),
            OnPositionChange = place => view.MoveToPosition(ToWorld(place), TickSeconds),
            OnHealthChange = change => OnEnemyHealthChange(view, change),
            OnAffixEffect = effect => OnEnemyAffixEffect(view, effect),
            OnAttack = attack => OnEnemyAttack(view, attack),
        };
        _views[enemy] = view;
        return enemy;
    }

    void OnEnemyHealthChange(EnemyController view, HealthChange change)
    {
        // Harm arrives as a negative change, so subtracting it raises the totals: Actual -5 and
        // Raw -12 add 5 and 12.
        Stats.ActualDamageDealt -= change.Actual;
        Stats.RawDamageDealt -= change.Raw;

        // A dragon also breathes on those who fell earlier in the tick. They have no health left to lose, and die only once.
        if (change is { IsDead: true, Actual: < 0 })
            OnEnemyKilled(view, change.Source);

        // What an attacker deals is shown when its blow arrives.
        if (change.Source is PetPassiveDamage or PetActiveDamage || change.Source.IsDirectWeaponDamage())
            return;

        var effects = PlayerTweakable.Instance.Effects;
        // Direct weapon damage has returned above, so weapon damage that gets here takes the affix
        // delay.
        float delay = change.Source.IsWeaponDamage() ? effects.DelayBeforeAffixDamageEffect : effects.DelayBeforeDamageEffect;
        view.CoTakeDamage(-change.Raw, change.Source, change.IsDead, delay, change.IsFinalFromOvertime, _encounter.Token).Drop(_encounter);
    }

    void OnEnemyKilled(EnemyController view, HealthChangeSource source)
    {
        // Taken now and kept for the death action, so a later change of weapon doesn't alter the
        // credit. It is null when no weapon killed or none is held.
        Type? weapon = source.IsWeaponDamage() ? _party.Hero.Weapon?.GetType() : null;
        view.AddOnDeathAction(_ => _party.Hero.TrackProgressEnemy(view.Definition.ProgressType, weapon));
        view.AddOnDeathAction(_ => RefreshEnemyStrip());   // the last one falls after the last tick
        view.SetWalkingAnimationSpeed(0);
        // The loot is drawn when the simulation reports the death, not when the figure falls. The
        // count covers the whole group, dead included.
        _encounter.Spoils.Drop(view, _party.Loot.GetLootDropsForEnemy(view.Definition, _encounter.Enemies.Count));
    }

    void OnEnemyAffixEffect(EnemyController view, AffixEffect effect)
    {
        // Either lightning flag is enough. Other effects with a Progress of 0 or less are passed
        // on even while a blow is in the air.
        if ((effect.Affix & (AffixFlags.LightningAttack | AffixFlags.LightningDefense)) != 0)
            ShowSpell(Spark, view.FigurePosition);
        else if (effect.Progress <= 0 || !_encounter.OpenHits.IsInTheAir(_party.Avatar))   // No mark before the blow that causes it.
            view.DisplayAffixEffect(effect.Affix, effect.Progress);
    }

    /// <summary>
    /// Uses the first hit only, so the report must hold at least one. Target and damage are fixed
    /// here, and the callback shows them when the blow lands.
    /// </summary>
    void OnEnemyAttack(EnemyController view, AttackReport attack)
    {
        (CombatEntity target, int damage) = attack.Hits[0];
        bool isAtTiger = target != Hero;
        // TimeToAttack counts ticks: 12 of them at 0.05 seconds each would make 0.6 seconds.
        float seconds = attack.TimeToAttack * TickSeconds;
        Action<int> land = _encounter.OpenHits.Open(view, count: 1, seconds, _ =>
        {
            if (isAtTiger)
                ShowBlowOnTiger(damage);
            else
                ShowBlowOnHero(damage);
        });
        Vector3 aim = isAtTiger ? Pet.GetProjectileTargetPosition() : _party.Avatar.GetProjectileTargetPosition();
        view.Attack([aim], attack.IsProjectileAttack, land, seconds);
    }

    void ShowHit(Hit hit, HealthChangeSource source, bool isDead)
    {
        EnemyController view = _views[hit.Target];
        // Damage below 1 shows as a dodge, unless the target is dead: then even 0 goes to
        // CoTakeDamage, so that the death is passed on.
        if (hit.Damage < 1 && !isDead)
            view.DisplayAffixEffect(AffixFlags.Dodge, 0);
        else
            view.CoTakeDamage(hit.Damage, source, isDead, delay: 0, isFinalFromOvertime: false, _encounter.Token).Drop(_encounter);
    }

    void ShowHits(IEnumerable<Hit> hits, HealthChangeSource source)
    {
        // IsAlive is read when the hits are shown, so a target that has died since the blow was
        // dealt also counts as dead.
        foreach (Hit hit in hits)
            ShowHit(hit, source, isDead: !hit.Target.IsAlive);
    }
}
