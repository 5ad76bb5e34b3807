/*
 * Applies a fighter's affixes to an attack. Attack calls AddFirstStrike and then AddAffixes before
 * the dodge roll, and the defender's StrikeBack after it. Critical hits, bonus damage and area
 * damage only change the Blow, so a dodge cancels them; stuns, lightning, poison, healing and mana
 * take effect at once and outlast a dodge. The order of the Try calls is the order of their draws,
 * so swapping two of them changes how a stored fight plays out.
 */
using System.Runtime.CompilerServices;
using CorvaneCore.FixedPoint;
using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;

namespace Vantor.Combat;

// An affix draws only when the fighter has it. A development switch forces it without a draw, and brings its own amount.
partial class CombatEntity
{
    const int MostPoisoned = 3;
    const int LightningJumps = 2;

    /// <summary>
    /// Belongs to the fighter, not to the target: a new target brings no new first strike, and a
    /// dodged attack uses it up too.
    /// </summary>
    bool _isFirstStrike = true;

    AffixesSpec? Affixes => Stats.AffixesSpec;

    void AddFirstStrike(ref Blow blow, in Turn turn)
    {
        if (!_isFirstStrike && !Switches.IsAlwaysFirstStrike)
            return;

        _isFirstStrike = false;
        TryStunAll(turn);
        TryAreaDamage(ref blow, turn);
        TryDamageBonus(ref blow, turn);
        TryPoison(turn);
    }

    /// <summary>
    /// The critical hit only marks the blow. The rest happens before anyone knows whether the blow
    /// is dodged.
    /// </summary>
    void AddAffixes(ref Blow blow, in Turn turn)
    {
        TryCriticalHit(ref blow, turn);
        TryLightning(blow.Target, turn);
        TryStun(blow.Target, turn);
        TryHealthPerHit(turn);
        // Rolls stands on the left of the switch here and in the other methods, so a fighter who
        // has the affix draws even when the switch is on, and later draws keep their place.
        if (Rolls(AffixFlags.ManaPerHit, Affixes?.ManaPerHitChance, turn) || Switches.IsManaPerHitEnabled)
            ChangeMana(AffixConstants.ManaPerHit);
    }

    void TryStunAll(in Turn turn)
    {
        bool isForced = Switches.IsFirstStrikeAllStunEnabled;
        if (!Rolls(AffixFlags.FirstStrikeAllStun, Affixes?.FirstStrikeAllStunChance, turn) && !isForced)
            return;

        // Stun adds to what is left of an earlier stun instead of replacing it.
        Fp32 ticks = turn.Ticks(isForced ? Switches.FirstStrikeAllStunDuration : AffixConstants.FirstStrikeAllStunDuration);
        foreach (CombatEntity enemy in turn.Enemies)
            enemy.Stun(ticks);
        turn.Logger?.LogTrace($"triggers affix: First Strike All Stun for {ticks} ticks");
    }

    void TryAreaDamage(ref Blow blow, in Turn turn)
    {
        bool isForced = Switches.IsFirstStrikeAreaDamageEnabled;
        if (!Rolls(AffixFlags.FirstStrikeAreaDamage, AffixConstants.FirstStrikeAreaDamageChance, turn) && !isForced)
            return;

        blow.AreaDamage = isForced ? Switches.FirstStrikeAreaDamage : Amount(Affixes?.FirstStrikeAreaDamage);
        // Replaces the bystanders that a mastery step may have chosen. This list includes the
        // target, who then suffers the area damage on top of the hit.
        blow.AreaTargets = turn.Enemies;
        turn.Logger?.LogTrace($"triggers affix: First Strike Area Damage for {blow.AreaDamage} HP");
    }

    void TryDamageBonus(ref Blow blow, in Turn turn)
    {
        bool isForced = Switches.IsFirstStrikeDamageBonusEnabled;
        if (!Has(AffixFlags.FirstStrikeDamageBonus) && !isForced)
            return;

        blow.DamageBonus = isForced ? Switches.FirstStrikeDamageBonus : Amount(Affixes?.FirstStrikeDamageBonus);
        // A critical hit, rolled later, overwrites this source but keeps the bonus.
        blow.Source = HealthChangeSource.FirstStrikeWeaponDamage;
        turn.Logger?.LogTrace($"triggers affix: First Strike Bonus Damage for {blow.DamageBonus} HP");
    }

    void TryPoison(in Turn turn)
    {
        bool isForced = Switches.IsFirstStrikePoisonEnabled;
        if (!Has(AffixFlags.FirstStrikePoison) && !isForced)
            return;

        int damage = isForced ? Switches.IsFirstStrikePoisonDamage : Amount(Affixes?.FirstStrikePoisonDamage);
        Fp32 ticks = turn.Ticks(AffixConstants.FirstStrikePoisonDuration);
        // Nearest to the attacker, so the blow's target needn't be among them. Squared distances
        // sort like real ones, and equally near enemies keep their order.
        CombatEntity[] victims = [.. turn.Enemies.Where(enemy => enemy.IsAlive).OrderBy(SquaredDistanceTo).Take(MostPoisoned)];
        foreach (CombatEntity victim in victims)
            victim._poison.Add(damage, ticks);
        OnAffixEffect?.Invoke(new(AffixFlags.FirstStrikePoison, Location: CentreOf(victims).ToVector2()));
        turn.Logger?.LogTrace($"triggers affix: First Strike Poison for {damage} HP over {ticks} ticks");
    }

    void TryCriticalHit(ref Blow blow, in Turn turn)
    {
        if (!Rolls(AffixFlags.CriticalHit, Affixes?.CriticalHitChance, turn) && !Switches.IsCriticalHitEnabled)
            return;

        // Adds 2 to a multiplier that starts at 1, which makes 3. Together with a mastery's extra
        // 0.5 it gives 3.5, not 4.5.
        blow.Multiplier += AffixConstants.CriticalDamageMultiplier - 1;
        blow.Source = HealthChangeSource.CriticalWeaponDamage;
        turn.Logger?.LogTrace($"triggers affix: CriticalHit: x{AffixConstants.CriticalDamageMultiplier}");
    }

    void TryLightning(CombatEntity target, in Turn turn)
    {
        bool isForced = Switches.IsLightningAttackEnabled;
        if (!Rolls(AffixFlags.LightningAttack, AffixConstants.LightningAttackChance, turn) && !isForced)
            return;

        int damage = isForced ? Switches.LightningAttackDamage : Amount(Affixes?.LightningAttackDamage);
        // The target comes first, then up to two living bystanders. RandomPick isn't given the
        // turn, so it takes no draw from the fight.
        CombatEntity[] victims = [target, .. Bystanders(target, turn.Enemies).RandomPick(LightningJumps)];
        // Hurt would ignore the dead anyway, but Shock would still report an effect on them.
        foreach (CombatEntity victim in victims.Where(victim => victim.IsAlive))
            victim.Shock(damage, AffixFlags.LightningAttack);
        turn.Logger?.LogTrace($"triggers affix: Lightning Attack for {damage} HP");
    }

    void TryStun(CombatEntity target, in Turn turn)
    {
        if (!Rolls(AffixFlags.AttackStun, Affixes?.AttackStunChance, turn) && !Switches.IsAttackStunEnabled)
            return;

        Fp32 ticks = turn.Ticks(AffixConstants.AttackStunDuration);
        target.Stun(ticks);
        turn.Logger?.LogTrace($"triggers affix: Stun for {ticks} ticks");
    }

    void TryHealthPerHit(in Turn turn)
    {
        bool isForced = Switches.IsHealthPerHitEnabled;
        if (!Rolls(AffixFlags.HealthPerHit, AffixConstants.HealthPerHitChance, turn) && !isForced)
            return;

        int health = isForced ? Switches.HealthPerHit : Amount(Affixes?.HealthPerHit);
        ChangeHealth(health, HealthChangeSource.WeaponHeal);
        turn.Logger?.LogTrace($"triggers affix: Heal Per Hit for {health} HP");
    }

    /// <summary>The defender's answer to a blow that it didn't dodge.</summary>
    void StrikeBack(CombatEntity attacker, in Turn turn)
    {
        bool isForced = Switches.IsLightningDefenseEnabled;
        // This may kill the attacker, whose blow lands all the same.
        if (Rolls(AffixFlags.LightningDefense, AffixConstants.LightningDefenseChance, turn) || isForced)
            attacker.Shock(isForced ? Switches.LightningDefenseDamage : Amount(Affixes?.LightningDefenseDamage), AffixFlags.LightningDefense);
    }

    void Shock(int damage, AffixFlags affix)
    {
        Hurt(damage, HealthChangeSource.LightningWeaponDamage);
        OnAffixEffect?.Invoke(new(affix));
    }

    bool Has(AffixFlags affix) => (Stats.AffixFlags & affix) != 0;

    /// <summary>
    /// Without the affix, &amp;&amp; stops before the roll and nothing is drawn. Giving a fighter a
    /// chance affix therefore shifts the draws that follow.
    /// </summary>
    bool Rolls(AffixFlags affix, float? percent, in Turn turn) => Has(affix) && turn.Roll(percent);

    /// <summary>
    /// The compiler fills in the argument's text as name, so the message says, for example, that
    /// Affixes?.HealthPerHit has no value.
    /// </summary>
    static int Amount(int? amount, [CallerArgumentExpression(nameof(amount))] string name = "") =>
        amount ?? throw new InvalidOperationException($"An affix is active, but {name} has no value.");
}
