/*
 * Fights one hero against four brutes for each entry in a table and compares the course with a
 * stored text. FightOut plays the fight to its end and returns the collected ticks; Describe turns
 * them into lines for reading, built by Changes, and a checksum. The comparison holds only if
 * everything that feeds the fight is fixed: the seed, the specs, the order of the monsters and the
 * ticks in which orders are given. A change to any of them, or to Plain in Fighters, changes the
 * logs.
 */
using System.Security.Cryptography;
using System.Text;
using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.Combat.Masteries;
using Vantor.Combat.Pets;
using Vantor.Combat.Replay;
using static Vantor.Tests.Combat.Fighters;

namespace Vantor.Tests.Combat;

/// <summary>
/// Whole fights from a fixed seed against their logs in <c>StoredFights</c>. A difference means that old replays no longer fit.
/// If that is wanted, run the tests once with VANTOR_STORE_FIGHTS=1 and read the changes.
/// </summary>
public class StoredFightTests
{
    const int Seed = 2024;

    static readonly CombatSpec Knight =
        Plain with { AttackRange = 1, MinDamage = 18, MaxDamage = 29, AttackCooldown = 1.1f, InitialAttackCooldown = 0.3f };
    static readonly CombatSpec Brute = Plain with { AttackRange = 0.8f, MoveSpeed = 2.5f, MinDamage = 3, MaxDamage = 7, AttackCooldown = 2 };

    /// <summary>
    /// One set of amounts serves all affix fights. The flag given to With decides which of them
    /// takes effect, so changing a number here touches only the log of its own affix.
    /// </summary>
    static readonly AffixesSpec Amounts = new()
    {
        CriticalHitChance = 30,
        FirstStrikePoisonDamage = 6,
        AttackStunChance = 40,
        FirstStrikeDamageBonus = 15,
        LightningAttackDamage = 11,
        HealthPerHit = 9,
        LightningDefenseDamage = 13,
        ManaPerHitChance = 35,
        FirstStrikeAllStunChance = 90,
        FirstStrikeAreaDamage = 17,
    };

    /// <summary>
    /// The key is also the name of the test case and of the log file, so a new or renamed entry
    /// needs a file to match.
    /// </summary>
    static readonly Dictionary<string, (CombatSpec Hero, TickArguments? Orders)> Fights = new()
    {
        ["weapon-sword"] = (Knight with { WeaponMastery = new SwordMastery(5) }, null),
        ["weapon-bow"] = (Knight with { WeaponMastery = new BowMastery(5, 1.5f), AttackRange = 5, MinDamage = 12, MaxDamage = 16 }, null),
        ["weapon-staff"] = (Knight with { WeaponMastery = new StaffMastery(5), AttackRange = 4, MinDamage = 12, MaxDamage = 18 }, null),
        ["spell-fireball"] = (Knight, Cast(new FireballMastery(3, 25, 5, 2.5f))),
        ["spell-lightning"] = (Knight, Cast(new LightningMastery(3, 40, 15, [0.5f, 1.2f]))),
        ["spell-heal"] = (Knight with { HealingEffectPercentage = 1.25f }, Cast(new HealMastery(4, 30))),
        ["spell-invisibility"] = (Knight, Cast(new InvisibilityMastery(5, 4))),
        ["pet-tiger"] = (Knight with { PetAffix = new TigerPetAffix(30) }, Send(new TigerPetAction(40, 5, 9, 1, 1.3f, 1))),
        ["pet-dragon"] = (Knight with { PetAffix = new DragonPetAffix(4, 9, 3) }, Send(new DragonPetAction(2, 2.5f, 4))),
        ["pet-phoenix"] = (Knight with { PetAffix = new PhoenixPetAffix(3, 8, 2) }, Send(new PhoenixPetAction(2, 22, 2))),
        ["affix-dodge"] = (Knight with { DodgeChance = 40 }, null),
        ["affix-attack-speed"] = (Knight with { AttackSpeedBonus = 0.35f }, null),
        ["affix-critical-hit"] = With(AffixFlags.CriticalHit),
        ["affix-attack-stun"] = With(AffixFlags.AttackStun),
        ["affix-lightning-attack"] = With(AffixFlags.LightningAttack),
        ["affix-lightning-defense"] = With(AffixFlags.LightningDefense),
        ["affix-health-per-hit"] = With(AffixFlags.HealthPerHit),
        ["affix-mana-per-hit"] = With(AffixFlags.ManaPerHit),
        ["affix-first-strike-poison"] = With(AffixFlags.FirstStrikePoison),
        ["affix-first-strike-bonus"] = With(AffixFlags.FirstStrikeDamageBonus),
        ["affix-first-strike-stun"] = With(AffixFlags.FirstStrikeAllStun),
        ["affix-first-strike-area"] = With(AffixFlags.FirstStrikeAreaDamage),
    };

    public static TheoryData<string> Names => [.. Fights.Keys];

    [Theory, MemberData(nameof(Names))]
    public void A_fight_goes_as_it_always_has(string name)
    {
        using var game = Game.Headless();
        string path = CombatFiles.Locate($"StoredFights/{name}.txt");

        string log = Describe(FightOut(Fights[name].Hero, Fights[name].Orders));

        // Writing comes before reading, so in a storing run the comparison is with the text just
        // written.
        if (Environment.GetEnvironmentVariable("VANTOR_STORE_FIGHTS") == "1")
            File.WriteAllText(path, log);
        Assert.Equal(File.ReadAllText(path), log, ignoreLineEndingDifferences: true);
        // The entry must also change health or mana compared with the plain Knight. An affix or
        // spell without any effect would otherwise pass with a log that says nothing about it.
        Assert.NotEqual(Changes(FightOut(Knight, null)), Changes(FightOut(Fights[name].Hero, Fights[name].Orders)));
    }

    [Fact]
    public void A_log_holds_all_that_it_takes_to_fight_again()
    {
        using var game = Game.Headless();
        // Hero and orders come from two different entries, so the log must carry both a pet affix
        // and a spell.
        SimulationStateCollector log = FightOut(Fights["pet-dragon"].Hero, Fights["spell-lightning"].Orders);
        (int rate, CombatEntitySpec[] players, CombatEntitySpec[] monsters, bool isOneShot, ICorvaneRandomSpec random) = log.InitialArguments;

        // Only logged values go in. No OnSpawnPet handler is set on the new fighters, so a fight
        // that a tiger joins could not be repeated this way.
        var replay = new Simulation(rate, Enter(players), Enter(monsters), isOneShot, random);
        foreach (Tick tick in log.Ticks)
            replay.TryTick(tick.Arguments);

        Assert.Equal(Describe(log), Describe(replay.StateCollector));
    }

    static CombatEntity[] Enter(CombatEntitySpec[] side) => [.. side.Select(spec => new CombatEntity(spec))];

    static (CombatSpec, TickArguments?) With(AffixFlags affix) => (Knight with { AffixFlags = affix, AffixesSpec = Amounts }, null);

    /// <summary>The orders, if there are any, are given in the ticks 20 and 70.</summary>
    static SimulationStateCollector FightOut(CombatSpec spec, TickArguments? orders)
    {
        // Both the static random source and the one given to the simulation start from the same
        // seed, so each call begins alike.
        StaticRandom.Seed(Seed);
        CombatEntity hero = Player(spec, health: 300);
        CombatEntity[] monsters =
        [
            .. new Vector2[] { new(4.2f, 0.7f), new(5, -1.1f), new(5.9f, 1.3f), new(6.5f, 0) }
                .Select((at, i) => Monster(at.X, at.Y, health: 90 - 15 * i, Brute with { InitialAttackCooldown = 0.45f * i })),
        ];
        var fight = new Simulation(10, [hero], monsters, false, new CorvaneRandomSpec(Seed));
        CombatEntity? tiger = null;
        // The handler acts on the running fight. A leap puts a tiger in and turns the enemies'
        // targets to be chosen anew; the null of a call back takes out the tiger that was kept
        // from the leap.
        hero.OnSpawnPet = (action, at) =>
        {
            if (action is TigerPetAction leap)
                fight.AddPlayer(tiger = new(FighterSpecs.Tiger(leap, leap.MaxHealth, at)), shouldResetEnemyTargets: true);
            else
                fight.RemovePlayer(tiger!);
        };

        // ElapsedTicks + 1 is the number of the tick about to run. The loop ends when TryTick
        // returns false, and the check in its body fails a fight that goes beyond 1000 ticks, or
        // 100 seconds.
        while (fight.TryTick(fight.ElapsedTicks + 1 is 20 or 70 ? orders ?? TickArguments.None : TickArguments.None))
            Assert.InRange(fight.ElapsedTicks, 1, 1000);
        return fight.StateCollector;
    }

    /// <summary>What changed, for people, and a checksum over every bit of every tick.</summary>
    static string Describe(SimulationStateCollector log)
    {
        // Takes in the whole text of each end state, so a difference that leaves health and mana
        // alone still shows. The first 16 hex digits, 8 bytes of the hash, are kept.
        byte[] checksum = SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', log.Ticks.Select(tick => tick.EndState))));
        return $"tick: health/mana | monsters\n{Changes(log)}{log.Ticks.Count} ticks, checksum {Convert.ToHexStringLower(checksum)[..16]}\n";
    }

    static string Changes(SimulationStateCollector log)
    {
        var text = new StringBuilder();
        string before = "";
        // Adds a line only when the text differs from that of the tick before. For the plain
        // Knight the first is "1: 300/10 | 90 75 60 45", as nobody is within reach yet.
        foreach ((int number, _, (CombatEntityState[] players, CombatEntityState[] monsters)) in log.Ticks)
        {
            // Mana is shown for the first player only; a tiger that has joined adds just its
            // health. The dead leave the lists, so the numbers behind them move up.
            string heroes = string.Join(' ', players.Select((player, i) => i == 0 ? $"{player.Health}/{player.Mana}" : $"{player.Health}"));
            string now = $"{heroes} | {string.Join(' ', monsters.Select(monster => monster.Health))}".TrimEnd();
            if (now != before)
                text.Append($"{number,4}: {now}\n");
            before = now;
        }
        return text.ToString();
    }
}
