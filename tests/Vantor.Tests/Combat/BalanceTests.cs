/*
 * Fights every row of the fixture for one level and compares the averages with the designed
 * duration and health loss. Design.Parse turns a row into an enemy, a group size and the expected
 * figures; PlainHero supplies one hero per outfit; Compare runs the duels. Rows hold the mean of
 * the three weapons, so Compare averages over all 75 fights and not per weapon.
 */
using System.Globalization;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Prototypes;
using Vantor.Prototypes.Fights;

namespace Vantor.Tests.Combat;

/// <summary>
/// The real fights against the model that the numbers were designed in (tools/simulation), which computes in ordinary numbers.
/// DesignedFights.csv has its results for every enemy, alone and in its largest group, as the mean of the three weapons.
/// </summary>
public class BalanceTests
{
    const int FightsPerWeapon = 25;

    static readonly (ItemType Weapon, ItemType Armor)[] Outfits =
        [(ItemType.Sword, ItemType.Plate), (ItemType.Bow, ItemType.Vest), (ItemType.Staff, ItemType.Cape)];

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    [InlineData(20)]
    [InlineData(30)]
    public void A_hero_in_plain_gear_beats_every_family_of_his_level_at_the_designed_cost(int level)
    {
        // Must be open first, because CombatFiles.Locate finds the fixture through the current
        // game.
        using var game = Game.Headless(TestScenes.Setup);
        CombatSpec[] heroes = [.. Outfits.Select(outfit => PlainHero(level, outfit.Weapon, outfit.Armor))];
        IEnumerable<string> rows = File.ReadLines(CombatFiles.Locate("DesignedFights.csv")).Skip(1);
        Design[] designs = [.. rows.Select(Design.Parse).Where(design => design.Level == level)];

        // Guards against families without a row, which would otherwise go untested. The sequences
        // are compared in order, so the fixture must list families as the enemy table does.
        Assert.Equal(
            EnemyRecord.FromCSV().Select(enemy => enemy.VisualAssetName).Distinct(),
            designs.Select(design => design.Enemy.VisualAssetName).Distinct());
        Assert.All(designs, design => Compare(design, heroes));
    }

    static void Compare(Design design, CombatSpec[] heroes)
    {
        // Seeded afresh for each design, so its result does not depend on the rows before it.
        var random = new Random(1);
        (float Seconds, float Lost)[] fights =
        [
            .. from hero in heroes
               from round in Enumerable.Range(0, FightsPerWeapon)
               let outcome = Duel.Fight(hero, design.Enemy, design.Count, random)
               select (outcome.Seconds, 100f * (hero.MaxHealth - outcome.Health) / hero.MaxHealth),
        ];

        // Looks at the worst fight: a single death fails the design even when the averages fit.
        Assert.True(fights.Max(fight => fight.Lost) < 100, "The hero died.");
        // The fixed part keeps short fights from failing over fractions. A designed 10 seconds may
        // be off by 0.2 + 0.3 = 0.5.
        Assert.Equal(design.Seconds, fights.Average(fight => fight.Seconds), tolerance: 0.2 + design.Seconds * 0.03);
        Assert.Equal(design.LostPercent, fights.Average(fight => fight.Lost), tolerance: 0.5 + design.LostPercent * 0.04);
    }

    static CombatSpec PlainHero(int level, ItemType weapon, ItemType armor) =>
        new SampleHero { Level = level, Weapon = weapon, Armor = armor, Masteries = level > 1 ? 3 : 1 }.Create().GetCombatSpec(isPetAlive: false);

    sealed record Design(EnemyRecord Enemy, int Count, int Level, double Seconds, double LostPercent)
    {
        public static Design Parse(string line)
        {
            // Columns are enemy id, count, level, seconds and percentage of health lost; cells[0]
            // is left out of the numbers, so numbers[0] is the count.
            string[] cells = line.Split(',');
            double[] numbers = [.. cells.Skip(1).Select(cell => double.Parse(cell, CultureInfo.InvariantCulture))];
            return new(EnemyRecord.GetDefinitionForId(cells[0]), (int)numbers[0], (int)numbers[1], numbers[2], numbers[3]);
        }

        /// <summary>
        /// Names the failing row in the message of Assert.All.
        /// </summary>
        public override string ToString() => $"{Count} x {Enemy.Id}";
    }
}
