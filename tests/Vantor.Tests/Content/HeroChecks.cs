/*
 * Checks the tables behind a hero's progress: levels, trophies, items, books, scripted drops and
 * challenges. Most rules read rows and compare them with enums or with XpLevelRecord, which sets
 * the levels that items must cover. Two tests need a hero as he is at the start; they call
 * PlayerState.InitialiseWithoutPersistence first and only then read CharacterData.
 */
using CorvaneCore.SystemExtensions;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;

namespace Vantor.Tests.Content;

public sealed class HeroChecks : ContentCheck
{
    static XpLevelRecord[] Levels => XpLevelRecord.FromCSV();
    static BookRecord[] Books => BookRecord.FromCSV();
    static ProgressChallengeRecord[] Challenges => ProgressChallengeRecord.FromCSV();
    static PredefinedShopRecord[] ShopRows => VantorGameData.GetRecordsAsArray<PredefinedShopRecord>("predefined shop - main");

    /// <summary>
    /// Every kind of item at every XP level. Rarity plays no part here, so rules about pictures go
    /// through the rarities themselves.
    /// </summary>
    static IEnumerable<ItemDefinition> Items =>
        Enum.GetValues<ItemType>()
            .SelectMany(kind => Levels.Select(row => ItemFactory.FromCSV().GetDefinition(kind, row.XpLevel)));

    [Fact]
    public void Levels_rise_until_the_last_which_leads_nowhere()
    {
        Assert.Equal(From(1, to: Levels.Length), Levels.Select(row => row.XpLevel));
        // Equal neighbours are allowed, a fall isn't: 100, 100, 150 passes.
        Every(Steps(Levels), step => step.Before.XpForLevel >= 1 && step.After.XpForLevel >= step.Before.XpForLevel);
        Assert.True(Levels[^1].XpForLevel > 1_000_000_000);
    }

    [Fact]
    public void Every_count_of_trophies_has_a_power_level_that_pays_coins()
    {
        // The keys must be every number from 0 to MaxTrophies in ascending order, so that no count
        // of trophies is without a row.
        Assert.Equal(From(0, to: PowerLevelRecord.MaxTrophies), PowerLevelRecord.FromCSV().Keys);
        Every(PowerLevelRecord.FromCSV().Values, row => row.GoldReward >= 10);
        Every(PowerLevelRecord.FromCSV().Values, row => row.HealthPotionMin <= row.HealthPotionMax && row.SkillCheckMin <= row.SkillCheckMax);
    }

    [Fact]
    public void No_quest_is_drawn_below_zero_trophies()
    {
        int firstSlot = QuestTweakable.Instance.NewQuestSlotTrophyRequirements[0];

        // Either a floor of zero or more is given, or the offset can't push the first slot below
        // zero. A null floor makes the first comparison false, so the second must hold: a slot at
        // 10 with an offset of -15 would give -5 and fail.
        Every(QuestDifficultyLevelRecord.FromCSV().Where(level => level.GeneratedQuestSelectionWeight > 0), level =>
            level.MinGeneratedQuestTrophies >= 0 || firstSlot + level.GeneratedQuestTrophyOffset >= 0);
    }

    [Fact]
    public void Every_kind_of_item_has_one_row_for_each_level()
    {
        // SequenceEqual compares order and length too, so a missing, doubled or misplaced level
        // fails.
        Every(Enum.GetValues<ItemType>(), kind =>
            VantorGameData.GetRecordsAsArray<ItemLevel>($"item_specs - {kind}").Select(row => row.PowerLevel)
                .SequenceEqual(Levels.Select(row => row.XpLevel)));
        Every(PowerLevelDropRate.FromCSV().Where(row => row.PowerLevelOffset == 1), row => row.DropWeightEarlyGame > 0);   // level 1 draws no other
    }

    /// <summary>In a fight the first worn item that has a number wins, whether or not it has that affix.</summary>
    [Fact]
    public void Items_have_a_number_for_each_affix_they_can_roll_and_for_no_other() =>
        Every(Items, item => NumbersIn(item.AffixesSpec).Select(AffixOf).Order().SequenceEqual(item.PossibleAffixes.AsEnumerableFlags()));

    [Fact]
    public void Items_have_pictures_and_scrapping_them_does_not_pay()
    {
        // An item that costs 100 may return 29 but not 31. An item that costs nothing and returns
        // nothing fails too, since zero isn't below zero.
        Every(Items, item => item.ScrapReward < 0.3f * item.Cost);
        Every(Enum.GetValues<ItemType>(), kind => Enum.GetValues<Rarity>().All(rarity =>
            Sprites.Find(kind.SpriteName(rarity)) != null));
    }

    [Fact]
    public void Every_mastery_has_its_books_from_the_first_on()
    {
        // The pattern demands at least one book, and the levels must stand in the table as 1, 2,
        // 3. Both 1, 3 and 2, 3 fail.
        Every(Enum.GetValues<MasteryType>(), mastery =>
            Books.Where(book => book.MasteryType == mastery).Select(book => book.Level).ToArray() is [_, ..] levels
            && levels.SequenceEqual(From(1, to: levels.Length)));
        Every(Books.Where(book => book.Category == MasteryCategory.Weapon), book => book.Level <= 5);   // a sixth level's strikes would do nothing
    }

    [Fact]
    public void Scripted_items_name_kinds_and_rarities()
    {
        Every(ShopRows, row => row.GetItemDefinitionType() != null && Enum.IsDefined(row.GetRarity()));
        // Names are compared as text, so case matters and a number is no substitute for a name.
        // Rows with an empty ItemType are books, which the next test follows.
        Every(NewPlayerScriptedDropRecord.FromCSV().Where(drop => drop.ItemType != ""), drop =>
            Enum.GetNames<ItemType>().Contains(drop.ItemType) && Enum.GetNames<Rarity>().Contains(drop.ItemRarity));
    }

    [Fact]
    public void Scripted_books_are_the_next_ones_for_a_new_hero()
    {
        PlayerState.InitialiseWithoutPersistence();
        CharacterData hero = PlayerState.CharacterData;

        // A plain loop, because each row is judged by what the earlier ones left behind. If the
        // hero knows no level of a mastery, its first row must be level 1; adding that book makes
        // 2 the next level expected. Without AddBook a second book of the same mastery would fail.
        foreach (NewPlayerScriptedDropRecord drop in NewPlayerScriptedDropRecord.FromCSV().Where(drop => drop.ItemType == ""))
        {
            MasteryType mastery = Enum.Parse<MasteryType>(drop.BookType);
            Assert.Equal(hero.GetMasteryDiscovered(mastery) + 1, drop.BookLevel);
            hero.AddBook(BookRecord.GetBookRecord(mastery, drop.BookLevel!.Value));
        }
    }

    [Fact]
    public void A_new_hero_can_fail_the_checks_that_are_scripted_to_fail()
    {
        PlayerState.InitialiseWithoutPersistence();
        CharacterData hero = PlayerState.CharacterData;

        // The bonus must be strictly smaller than the lowest check: against a minimum of 3, a
        // bonus of 2 passes and 3 doesn't.
        Every([hero.ForceDoorSkill, hero.LockPickSkill, hero.ToxicologySkill], bonus => bonus < hero.PowerLevel.SkillCheckMin);
    }

    [Fact]
    public void Challenges_count_something_and_fill_all_places_at_once()
    {
        Unique(Challenges.Select(row => row.Trophies));
        // Take reads the table's order, so these three rows must also come first in it.
        Assert.Equal([1, 2, 3], Challenges.Take(3).Select(row => row.Trophies));
        // An empty EnemyType marks a challenge that doesn't count a kind of enemy. Otherwise some
        // enemy must carry the challenge's word as his progress type, or the count could never
        // rise.
        Every(Challenges, row =>
            new ProgressChallengeTracker(row).EnemyType is null or "" || Enemies.Any(enemy => enemy.ProgressType == row.Challenge));
        Every(Challenges, row => row.Amount > 0 && new ProgressChallengeTracker(row).GetDescription() != "");
        Every(Challenges, row => TokensOf(row).Count(amount => amount > 0) <= 1);   // its row on the screen shows only one kind
    }

    /// <summary>
    /// A reward left empty is null, and null &gt; 0 is false, so it doesn't count. A new kind of
    /// token must be added here, or the rule of one kind overlooks it.
    /// </summary>
    static int?[] TokensOf(ProgressChallengeRecord row) =>
    [
        row.RewardReviveTokens, row.RewardQuestSpeedupTokens, row.RewardShopRefreshTokens, row.RewardDungeonEscapeTokens, row.RewardSkillRerollTokens,
    ];

    /// <summary>
    /// Returns the names of the columns that hold a value; a zero counts as one, only null doesn't.
    /// AffixOf turns each into its affix by the longest name that begins it, so that an affix whose
    /// name starts with another's isn't mistaken for the shorter one.
    /// </summary>
    static IEnumerable<string> NumbersIn(AffixesSpec numbers) =>
        typeof(AffixesSpec).GetProperties().Where(column => column.GetValue(numbers) != null).Select(column => column.Name);

    /// <summary>A column is named after its affix, with a word such as "Chance" added.</summary>
    static AffixFlags AffixOf(string column) =>
        Enum.GetValues<AffixFlags>().Where(affix => column.StartsWith(affix.ToString())).MaxBy(affix => affix.ToString().Length);

    /// <summary>
    /// Takes only the level from the item tables, so that one record can read the table of every
    /// kind.
    /// </summary>
    sealed record ItemLevel(int PowerLevel);
}
