using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Fights;

namespace Vantor.Tests.Content;

/// <summary>A level shares its budget out among its fights. Each share needs enemies that fill it, and must cost the hero what it says.</summary>
public sealed class DifficultyChecks : ContentCheck
{
    /// <summary>Enemies that are more power levels away from the quest are hardly ever drawn.</summary>
    const int Near = 6;

    [Fact]
    public void The_families_of_a_location_can_fill_every_share_of_a_budget() => CoverWithoutAGap(
        Quests.Where(quest => quest.GeneratorTag != "").Select(quest => string.Join(',', LevelOrder.LocationOf(quest).AvailableEnemies)),
        ofBudget: 1);

    /// <summary>Small creatures alone can't make a fight as hard as a whole level, and needn't: its other fights take their shares.</summary>
    [Fact]
    public void The_families_that_a_quest_picks_or_requires_can_fill_its_hardest_fight()
    {
        QuestRecord[] generated = [.. Quests.Where(quest => quest.GeneratorTag != "")];

        CoverWithoutAGap(generated.Select(quest => string.Join(',', EnemiesOf(quest).Except(quest.RequiredEnemyList))), ofBudget: 0.6f);
        CoverWithoutAGap(generated.Where(quest => quest.ShouldKillSpecificEnemies).Select(quest => quest.RequiredEnemies), ofBudget: 0.6f);
    }

    [Fact]
    public void Even_the_smallest_fight_of_a_quest_at_its_fewest_trophies_finds_enemies() => Every(
        from quest in Quests
        where quest.GeneratorTag != ""
        let budget = PowerLevelRecord.GetPowerLevelForTrophies(FewestTrophies(quest)).QuestDifficulty
        from cast in new[] { EnemiesOf(quest).Except(quest.RequiredEnemyList), quest.RequiredEnemyList }
        let families = cast.Select(EnemyRecord.GetEnemiesForGroup).ToArray()
        where families.Length > 0
        select (quest.Name, Gap: FindGap(families, smallestShare: budget / MostTickets(quest), largestShare: 0.6f * budget)),
        level => level.Gap is null);

    [Theory]
    [InlineData(5)]
    [InlineData(25)]
    public void A_unit_of_difficulty_is_about_one_point_of_health(int level)
    {
        CombatSpec[] heroes = Array.ConvertAll([ItemType.Sword, ItemType.Bow, ItemType.Staff], weapon =>
            new SampleHero { Level = level, Weapon = weapon, Masteries = 3 }.Create().GetCombatSpec(isPetAlive: false));
        var random = new Random(1);

        Every(Enemies.Where(enemy => enemy.PowerLevel == level).Select(enemy => (enemy.Id, Ratio: LossOf(enemy) / enemy.DifficultyValue)), fight =>
            fight.Ratio is > 0.6 and < 1.4);

        double LossOf(EnemyRecord enemy) =>
            From(1, to: 20).SelectMany(_ => heroes).Average(hero => hero.MaxHealth - Duel.Fight(hero, enemy, count: 1, random).Health);
    }

    /// <summary>Hits are reckoned in fixed point, which ends at 32,767. Health isn't, and the last bosses have more.</summary>
    [Fact]
    public void The_mightiest_enemy_takes_every_blow_that_his_health_asks_for()
    {
        const int Blow = 1000;
        EnemyRecord boss = Enemies.MaxBy(enemy => enemy.HealthMax)!;
        CombatSpec hero = new SampleHero().Create().GetCombatSpec(isPetAlive: false) with
        {
            MaxHealth = 1_000_000,
            MinDamage = Blow,
            MaxDamage = Blow,
            AttackCooldown = 1,
        };

        (float seconds, int health) = Duel.Fight(hero, boss, count: 1, new Random(1));

        Assert.InRange(seconds, boss.HealthMax / Blow, boss.HealthMax / Blow + 3);
        Assert.InRange(hero.MaxHealth - health, boss.DamageMin, (seconds / boss.AttackCooldown + 1) * boss.DamageMax);
    }

    static void CoverWithoutAGap(IEnumerable<string> casts, float ofBudget)
    {
        PowerLevelRecord[] hardest = [.. PowerLevelRecord.FromCSV().Values.Reverse().DistinctBy(row => row.PowerLevel)];
        Every(
            from cast in casts.Distinct()
            from row in hardest
            let families = Array.ConvertAll(cast.Split(','), id => RowsNear(row.PowerLevel, id))
            select (cast, row.PowerLevel, Gap: FindGap(families, smallestShare: null, ofBudget * row.QuestDifficulty)),
            level => level.Gap is null);
    }

    static EnemyRecord[] RowsNear(int powerLevel, string family) =>
        Array.FindAll(EnemyRecord.GetEnemiesForGroup(family), kind => Math.Abs(kind.PowerLevel - powerLevel) <= Near);

    /// <summary>A special quest is as hard as its hero's trophies, which can all be lost; a generated one may be drawn easier than he is.</summary>
    static int FewestTrophies(QuestRecord quest) => quest is DynamicQuestRecord generated
        ? QuestDifficultyLevelRecord.FromCSV().Where(row => row.GeneratedQuestSelectionWeight > 0)
            .Min(row => Math.Max(generated.TrophiesRequired + row.GeneratedQuestTrophyOffset, row.MinGeneratedQuestTrophies ?? 0))
        : 0;

    /// <summary>Of a level whose fights are all mandatory, and all hard but one.</summary>
    static float MostTickets(QuestRecord quest)
    {
        LevelGraphSpec spec = LevelGeneratorUtils.ApplyQuestOverridesToGraphSpec(Generator.GetSpec(quest.GeneratorTag)!.GraphSpec, quest);
        return 1 + (4 * (spec.FightCountMax + spec.OptionalFightsMax - 1));
    }

    /// <summary>A share that no enemy can begin to fill: the smallest, or one right above what some kind manages in its largest group.</summary>
    static float? FindGap(EnemyRecord[][] families, float? smallestShare, float largestShare) => families.SelectMany(family => family)
        .Select(kind => EnemyResolver.CalculateCorrectedDifficulty(kind.DifficultyValue, kind.CountPerEncounterMax) + 0.5f)
        .Where(share => share < largestShare).Append(largestShare).Append(smallestShare ?? largestShare)
        .Where(share => EnemyResolver.GetPossibleAdditionToGroup(new(), share, families, new Random(1)).Count == 0)
        .Cast<float?>().FirstOrDefault();
}
