/*
 * Runs fights in the bare simulation, without a scene, and checks strikes, affixes and development
 * switches by exact numbers. A test builds fighters from the shared specs, runs a number of ticks,
 * and then reads their health or the attack reports. WatchAttacks has to be called before the
 * fight runs, so that the list holds the strikes from the first one on. Plain fighters deal 10
 * damage and monsters start with 1000 health unless a test says otherwise, which is where most
 * expected values come from.
 */
using CorvaneCore.Logging;
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Events;
using Vantor.Combat.Masteries;
using static Vantor.Tests.Combat.Fighters;

namespace Vantor.Tests.Combat;

public class AttackTests
{
    /// <summary>
    /// Each row gives the weapon, its mastery level, the damage of successive strikes and the ticks
    /// from each strike to the next. The sword at level 3 has three strikes, 5, 5 and 8, so its
    /// fourth entry is the first strike's damage again.
    /// </summary>
    public static TheoryData<string, int, int[], float[]> Cycles => new()
    {
        { "sword", 1, [5, 5, 5], [10, 10, 10] },
        { "sword", 3, [5, 5, 8, 5], [7.5f, 9.5f, 9.5f, 7.1f] },
        { "sword", 5, [5, 5, 8, 5, 10], [7.5f, 9.5f, 7.1f, 9.1f, 9.1f] },
        { "bow", 4, [5, 7, 5, 7], [10, 10, 10, 10] },
        { "staff", 4, [5, 5, 5, 5], [7, 10, 7, 10] },
    };

    [Theory, MemberData(nameof(Cycles))]
    public void Each_weapon_goes_through_its_strikes(string weapon, int level, int[] damage, float[] cooldownTicks)
    {
        // Any name other than sword or bow yields a staff, so a misspelt row would test the wrong
        // weapon.
        WeaponMastery mastery = weapon switch { "sword" => new SwordMastery(level), "bow" => new BowMastery(level, 1), _ => new StaffMastery(level) };
        // Equal minimum and maximum take chance out of the damage: an 8 or a 10 in the table comes
        // from the strike itself.
        CombatEntity hero = Player(Plain with { WeaponMastery = mastery, MinDamage = 5, MaxDamage = 5 });
        List<AttackReport> attacks = hero.WatchAttacks();

        Fight(hero, Monster()).Run(60);

        // Take does not pad: if the fight yields too few strikes, the lengths differ and the test
        // fails.
        Assert.Equal(damage, attacks.Take(damage.Length).Select(attack => attack.Hits[0].Damage));
        Assert.Equal(cooldownTicks, attacks.Take(damage.Length).Select(attack => MathF.Round(attack.TimeToAttack, 1)));
    }

    [Fact]
    public void A_strike_beyond_those_that_the_weapon_knows_is_reported_in_the_log_of_the_fight()
    {
        // Has to be open before the fight, because the logged error surfaces as an exception in
        // its next frame and not in Run.
        using var game = Game.Headless();
        CombatEntity hero = Player(Plain with { WeaponMastery = new SwordMastery(6) });

        new Simulation(10, [hero], [Monster()], false, new CorvaneRandomSpec(1), LogManager.GetLogger("Fight")).Run(60);

        Assert.Contains("[Fight] No effect for sword masteryStep 5", Assert.Throws<LoggedErrorException>(game.RunFrame).Message);
    }

    /// <summary>
    /// The numbers are positions in the monsters array, one per arrow. With two enemies the arrows
    /// hit 0, 1 and 0: the third finds nobody new and returns to the target.
    /// </summary>
    [Theory]
    [InlineData(1, new[] { 0, 0, 0 })]
    [InlineData(2, new[] { 0, 1, 0 })]
    [InlineData(3, new[] { 0, 1, 2 })]
    public void The_target_takes_the_arrows_of_a_volley_that_find_nobody_else(int enemies, int[] struck)
    {
        CombatEntity hero = Player(Plain with { WeaponMastery = new BowMastery(5, 1) });
        CombatEntity[] monsters = [.. Enumerable.Range(1, enemies).Select(x => Monster(x))];
        List<AttackReport> attacks = hero.WatchAttacks();

        Fight(hero, monsters).Run(50);

        // Index 4 is the fifth strike, the one that fires the volley at mastery level 5.
        Assert.Equal(struck, attacks[4].Hits.Select(hit => Array.IndexOf(monsters, hit.Target)));
    }

    [Fact]
    public void A_staff_splashes_a_quarter_over_the_others_and_gives_mana_back()
    {
        CombatEntity hero = Player(Plain with { WeaponMastery = new StaffMastery(5) }), target = Monster(), other = Monster(x: 2);

        Fight(hero, target, other).Run(38);

        // Both monsters began at 1000, so the target has lost 50 in all and its neighbour 3.
        Assert.Equal((950, 997, 11), (target.Health, other.Health, hero.Mana));
    }

    [Fact]
    public void A_dodged_first_strike_is_spent_but_still_poisons_the_nearest_three()
    {
        CombatEntity hero = Player(Plain with
        {
            AffixFlags = AffixFlags.FirstStrikePoison | AffixFlags.FirstStrikeDamageBonus,
            AffixesSpec = new() { FirstStrikePoisonDamage = 20, FirstStrikeDamageBonus = 7 },
        });
        // Listed out of order of distance on purpose of the check: the poison must reach x = 1, 2
        // and 3 and spare x = 4, which comes first in the array. The nearest dodges everything, so
        // its loss of 20 is poison alone.
        CombatEntity[] monsters = [Monster(x: 4), Monster(x: 1, spec: Peaceful with { DodgeChance = 100 }), Monster(x: 3), Monster(x: 2)];
        List<AttackReport> attacks = hero.WatchAttacks();

        Fight(hero, monsters).Run(60);

        Assert.Equal([1000, 980, 980, 980], monsters.Select(monster => monster.Health));
        // The dodged blow still carries the first-strike source, and the next one is an ordinary
        // hit, so a dodge does not save the bonus for later.
        Assert.Equal([HealthChangeSource.FirstStrikeWeaponDamage, HealthChangeSource.WeaponDamage], attacks.Take(2).Select(attack => attack.Source));
    }

    [Fact]
    public void Only_affixes_that_the_fighter_has_draw_and_dodging_always_does()
    {
        var draws = new NotedDraws();
        CombatEntity hero = Player(Plain with { AffixFlags = AffixFlags.CriticalHit | AffixFlags.LightningAttack, AffixesSpec = new() });
        // Switched on although the hero lacks the affix; no additional draw may appear for it in
        // the list.
        hero.DebugOptions = new() { IsManaPerHitEnabled = true };

        // The order matters as much as the count: with a seeded generator, one draw more or less
        // shifts the result of all later ones.
        new Simulation(10, [hero], [Monster()], false, draws).Run(1);

        // Target, critical hit, lightning, dodge, damage; then the monster's target.
        Assert.Equal(["1", "100", "100", "100", "10..11", "1"], draws.Asked);
    }

    [Fact]
    public void An_affix_without_its_amount_ends_the_fight_with_its_name()
    {
        // The empty spec leaves the poison amount unset. Building the fight succeeds, and the
        // exception comes with the first tick.
        Simulation fight = Fight(Player(Plain with { AffixFlags = AffixFlags.FirstStrikePoison, AffixesSpec = new() }), Monster());

        Assert.Contains("FirstStrikePoisonDamage", Assert.Throws<InvalidOperationException>(() => fight.Run(1)).Message);
    }

    [Fact]
    public void An_attacker_killed_by_the_lightning_shield_still_lands_its_blow()
    {
        CombatEntity hero = Player(Peaceful), monster = Monster(health: 5, spec: Plain);
        // The shield's 9 damage exceeds the monster's 5 health, yet the hero still loses the full
        // 10.
        hero.DebugOptions = new() { IsLightningDefenseEnabled = true, LightningDefenseDamage = 9 };

        Fight(hero, monster).Run(1);

        Assert.Equal((990, 0), (hero.Health, monster.Health));
    }

    /// <summary>
    /// In the second row the hero deals 1 and loses nothing. In the third, maximum damage brings
    /// him to 0 although he is invulnerable, so it outranks infinite health.
    /// </summary>
    [Theory]
    [InlineData(AttackDamageModifier.Normal, AttackDamageModifier.Normal, false, 990, 990)]
    [InlineData(AttackDamageModifier.One, AttackDamageModifier.Normal, true, 1000, 999)]
    [InlineData(AttackDamageModifier.Zero, AttackDamageModifier.Max, true, 0, 1000)]
    public void Development_switches_bend_the_damage(
        AttackDamageModifier dealt, AttackDamageModifier taken, bool isInvulnerable, int heroLeft, int monsterLeft)
    {
        CombatEntity hero = Player(), monster = Monster(spec: Plain);
        hero.DebugOptions = new() { BasicAttackDamageModifier = dealt, EnemyAttackDamageModifier = taken, HasInfiniteHealth = isInvulnerable };

        Fight(hero, monster).Run(1);

        Assert.Equal((heroLeft, monsterLeft), (hero.Health, monster.Health));
    }

    /// <summary>Always draws the highest number, and notes what it was asked.</summary>
    sealed record NotedDraws : ICorvaneRandomSpec, ICorvaneRandom
    {
        public List<string> Asked { get; } = [];

        /// <summary>
        /// Returns itself, so the draws of the simulation end up in the list that the test reads.
        /// </summary>
        public override ICorvaneRandom CreateRandom() => this;

        public int Next() => Next(int.MaxValue);

        /// <summary>
        /// The upper bound is exclusive, so the highest possible draw lies one below it: 99 for a
        /// range of 100.
        /// </summary>
        public int Next(int maxValue) => Note($"{maxValue}", maxValue - 1);

        public int Next(int minValue, int maxValue) => Note($"{minValue}..{maxValue}", maxValue - 1);

        int Note(string range, int draw)
        {
            Asked.Add(range);
            return draw;
        }
    }
}
