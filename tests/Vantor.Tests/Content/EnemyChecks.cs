/*
 * Checks that the enemy table, and the numbers of weapons, pets and spells, stay within what
 * fights can handle. Most tests read a table and pass its rows to Every; rules about growth
 * compare neighbours through Steps and so depend on the order of the rows. LargestHit is the
 * shared ceiling for damage and healing.
 */
using Vantor.Combat.Masteries;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;

namespace Vantor.Tests.Content;

public sealed class EnemyChecks : ContentCheck
{
    /// <summary>Fixed-point numbers end at 32,767, and a hit can be multiplied by 4.</summary>
    const int LargestHit = 8000;

    [Fact]
    public void Enemies_have_one_id_a_figure_and_a_portrait()
    {
        Unique(Enemies.Select(enemy => enemy.Id));
        Every(Enemies, enemy => IsModel(enemy.VisualAssetName) && enemy.GetController() != null && enemy.GetPortrait() != null);
    }

    [Fact]
    public void No_group_id_is_part_of_another()
    {
        string[] groups = [.. Enemies.Select(enemy => enemy.GroupId).Distinct()];

        // Each group contains its own id, so a count of 1 means that no other id contains it. With
        // "wolf" and "wolf_big", "wolf" would count 2 and fail.
        Every(groups, group => groups.Count(other => other.Contains(group)) == 1);
    }

    [Fact]
    public void Progress_types_are_no_words_of_the_challenges()
    {
        ProgressChallengeRecord any = ProgressChallengeRecord.FromCSV()[0];

        // Only the Challenge of the borrowed row is replaced. The tracker must hand the progress
        // type back unchanged as its EnemyType; a type that it reads as something else breaks the
        // rule.
        Every(Enemies, enemy => new ProgressChallengeTracker(any with { Challenge = enemy.ProgressType }).EnemyType == enemy.ProgressType);
    }

    [Fact]
    public void Every_group_size_has_its_multiplier()
    {
        EnemyDifficultyRecord[] sizes = EnemyDifficultyRecord.FromCSV();

        // The sizes must run 1, 2, 3 and so on without a gap. That is why the last rule can
        // compare with the number of rows: five rows cover groups of one to five.
        Assert.Equal(From(1, to: sizes.Length), sizes.Select(size => size.EnemyCount));
        Every(Steps(sizes), step => step.After.DifficultyMultiplier > step.Before.DifficultyMultiplier);
        Every(Enemies, enemy => enemy.CountPerEncounterMin >= 1 && enemy.CountPerEncounterMin <= enemy.CountPerEncounterMax);
        Every(Enemies, enemy => enemy.CountPerEncounterMax <= sizes.Length);
    }

    [Fact]
    public void Families_rise_without_gaps_to_beyond_the_last_quest()
    {
        int highest = PowerLevelRecord.GetPowerLevelForTrophies(PowerLevelRecord.MaxTrophies).PowerLevel;
        string[] families = [.. Locations.SelectMany(location => location.AvailableEnemies)];

        // The pattern takes the first and last rows as they stand in the table and needs at least
        // two. A family must begin at level 2 or lower and end six or more levels beyond the
        // highest that trophies can reach.
        Every(families, family => EnemyRecord.GetEnemiesForGroup(family) is [{ PowerLevel: <= 2 }, .., var last] && last.PowerLevel >= highest + 6);
        // Levels 3, 5, 5 pass, but 3, 6 leaves too wide a gap and 5, 4 falls. A figure with one
        // row adds no step.
        Every(Enemies.GroupBy(enemy => enemy.VisualAssetName).SelectMany(Steps), step =>
            step.After.PowerLevel - step.Before.PowerLevel is >= 0 and <= 2);
    }

    [Fact]
    public void Enemies_can_reach_the_hero_and_do_not_all_strike_at_once()
    {
        float heroSpeed = Tweakable.Instance.CombatMoveSpeed;

        // The speeds of both sides add up because they walk towards each other. With speeds 3 and
        // 4 they close 0.7 in a tick, so the range must be above 0.2.
        Every(Enemies, enemy => (enemy.MovementSpeed + heroSpeed) / 10 < enemy.AttackRange + 0.5f);   // or they step past each other in one tick
        Every(Enemies, enemy => enemy.AttackCooldown > 0 && enemy.MaxInitialAttackCooldown == enemy.AttackCooldown);
    }

    [Fact]
    public void Hits_fit_into_fixed_point_numbers()
    {
        // The limit leaves room for the largest multiplier: 8,000 times 4 is 32,000, still below
        // 32,767.
        Every(Enemies, enemy => enemy.DamageMin <= enemy.DamageMax && enemy.DamageMax <= LargestHit);
        // The type pattern also fails when the factory returns null or something that is no
        // weapon, so every level must have all three weapons.
        Every(XpLevelRecord.FromCSV(), row => new[] { ItemType.Sword, ItemType.Bow, ItemType.Staff }
            .All(kind => ItemFactory.FromCSV().GetDefinition(kind, row.XpLevel) is WeaponDefinition { MaxDamage: <= LargestHit }));
        Every(PetRecord.LevelsOf(PetType.Tiger), pet => pet is TigerPetRecord { MaxDamage: <= LargestHit });
        Every(PetRecord.LevelsOf(PetType.Dragon), pet => pet is DragonPetRecord { MaxDamage: <= LargestHit });
        Every(PetRecord.LevelsOf(PetType.Phoenix), pet => pet is PhoenixPetRecord { MaxHeal: <= LargestHit, ActiveDamage: <= LargestHit });
    }

    [Fact]
    public void Every_book_of_a_spell_has_a_spell_that_fits_a_fight()
    {
        // A duration of 1.5 leaves no remainder, while 1.25 leaves 0.25 and fails.
        Every(LevelsOf(MasteryType.Fireball).Select(FireballRecord.MasteryFromCSV), spell =>
            spell is { Damage: <= LargestHit, DotDamage: <= LargestHit } && spell.DotDuration % 0.5f == 0);   // a burn of quarters deals too much
        Every(LevelsOf(MasteryType.Lightning).Select(LightningRecord.MasteryFromCSV), spell =>
            spell is { Damage: <= LargestHit, ExtraLightningDamage: <= LargestHit });
        Every(LevelsOf(MasteryType.Heal).Select(HealRecord.MasteryFromCSV), spell => spell.HealAmount is > 0 and <= LargestHit);
        Every(LevelsOf(MasteryType.Invisibility).Select(InvisibilityRecord.MasteryFromCSV), spell => spell.Duration > 0);
    }

    /// <summary>
    /// The levels come from the books, so a book whose spell is missing is found. A mastery without
    /// books gives no rows, and Every fails.
    /// </summary>
    static IEnumerable<int> LevelsOf(MasteryType spell) => BookRecord.FromCSV().Where(book => book.MasteryType == spell).Select(book => book.Level);
}
