/*
 * Writes small sheets into a temporary content folder and checks what the game's table readers
 * make of them: records, defaults or a failed load. A test writes its files first and then calls a
 * reader, since tables are read on demand and a successful load may be kept. The game is created
 * over the folder before each test and disposed before the folder is.
 */
using CorvaneCore.FixedPoint;
using CorvaneCore.Random;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Items;
using Vantor.Tests.App;

namespace Vantor.Tests.GameData;

public sealed class TableTests : IDisposable
{
    readonly TemporaryFolder _content = new();
    readonly HeadlessGame _game;

    public TableTests() => _game = Game.Headless(new() { ContentFolder = _content.Path });

    public void Dispose()
    {
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void Columns_may_stand_in_any_order_and_cells_are_read_as_they_are()
    {
        // Rows end in CRLF, LF or a lone CR, and the blank line is skipped. Note has no
        // counterpart in Sample and is ignored. Quotes protect a comma, a line break and doubled
        // quotes, blanks around d are kept, and 1.5e1 is 15. An empty Bonus becomes null, an empty
        // Text stays an empty string.
        Sheet("sample", "Note,Bonus,Text,Count\r\nx,,\"a, \"\"b\"\"\nc\",-3\n\n,1.5e1, d ,+4\r,,,0");

        Assert.Equal([new(-3, "a, \"b\"\nc", null), new(4, " d ", 15), new(0, "", null)], VantorGameData.GetRecordsAsArray<Sample>("sample"));
    }

    /// <summary>
    /// One mistake each: an empty whole number, a quote inside an unquoted cell, a row that is too
    /// short, a missing column, no header at all, and a column name in the wrong case.
    /// </summary>
    [Theory]
    [InlineData("Count,Text,Bonus\n,a,1")]
    [InlineData("Count,Text,Bonus\n1,a\"b,1")]
    [InlineData("Count,Text,Bonus\n1,a")]
    [InlineData("Count,Text\n1,a")]
    [InlineData("")]
    [InlineData("count,Text,Bonus\n1,a,1")]
    public void A_malformed_sheet_fails_the_load(string sheet)
    {
        Sheet("sample", sheet);

        Assert.Contains("sample.csv", Assert.Throws<BrokenContentException>(() => VantorGameData.GetRecordsAsArray<Sample>("sample")).Message);
    }

    [Fact]
    public void A_failed_load_is_tried_again_and_a_good_one_is_kept()
    {
        Sheet("texts - tutorial", "ID,Text\nHello,Good day");
        Sheet("texts - prose", "ID,Text");
        // The tooltips sheet doesn't exist yet, so the load fails although the two others are
        // fine.
        Assert.Throws<BrokenContentException>(TextEntryRecord.FromCSV);

        Sheet("texts - tooltips", "ID,Text\nBye,Farewell");
        Assert.Equal("Farewell", TextEntryRecord.GetTextForId("Bye"));

        // Broken after the load has succeeded. The next lookup still works, so the sheets aren't
        // read again.
        Sheet("texts - tooltips", "broken");
        Assert.Equal("Good day", TextEntryRecord.GetTextForId("Hello"));
    }

    /// <summary>
    /// Check 2 has two rows, and the first one, 0, counts. Check 3 has a value that is neither 0
    /// nor 1, check 4 an empty one, and check 5 stands only in the toxicology sheet: all three give
    /// null.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    [InlineData(3, null)]
    [InlineData(4, null)]
    [InlineData(5, null)]
    public void A_scripted_check_follows_the_first_row_of_its_own_kind(int number, bool? result)
    {
        Sheet("new_player_scripted_rolls - toxicology skillchecks", "SkillCheckNumber,ForcedResult\n1,0\n5,1");
        Sheet("new_player_scripted_rolls - lockpick skillchecks", "SkillCheckNumber,ForcedResult\n1,1\n2,0\n2,1\n3,2\n4,");
        Sheet("new_player_scripted_rolls - forcedoor skillchecks", "SkillCheckNumber,ForcedResult");

        Assert.Equal(result, NewPlayerScriptedSkillCheckRecord.GetScriptedSkillCheckResult<NewPlayerScriptedLockPickCheckRecord>(number));
    }

    [Fact]
    public void Of_overlapping_difficulties_the_first_wins_and_a_gap_is_an_error()
    {
        // Taken from the record itself, so the values below must follow the order of its
        // properties.
        string header = string.Join(',', typeof(QuestDifficultyLevelRecord).GetProperties().Select(column => column.Name));
        Sheet("quest_difficulty_levels - main", $"{header}\neasy,,0,0,,10,0,0,,,1,1\nhard,,0,0,5,20,0,0,,,1,1");

        // The empty lower bound of easy lets it reach down to -500. At 10 both rows match and the
        // earlier one is taken; 20 is still inside hard, as the upper bound is included.
        Assert.Equal(
            ["easy", "easy", "hard"],
            new[] { -500, 10, 20 }.Select(offset => QuestDifficultyLevelRecord.GetDifficultyForTrophyOffset(offset).Difficulty));
        Assert.Equal(
            "No difficulty data found for trophy offset 21",
            Assert.Throws<ArgumentOutOfRangeException>(() => QuestDifficultyLevelRecord.GetDifficultyForTrophyOffset(21)).Message);
    }

    [Fact]
    public void A_misspelt_tuning_value_fails_instead_of_keeping_its_default()
    {
        _content.Write("Tuning/EnemyTweakable.json", """{ "BurialDeph": 2 }""");

        Assert.Throws<BrokenContentException>(() => EnemyTweakable.Instance);
    }

    [Fact]
    public void Rows_are_handed_over_before_a_later_one_breaks_the_load()
    {
        // The third row fails on its Count, after the first two have already reached the callback.
        // A caller must therefore expect to hold part of a sheet when the load throws.
        Sheet("sample", "Count,Text,Bonus\n1,a,\n2,b,\nmany,c,");
        List<Sample> rows = [];

        Assert.Throws<BrokenContentException>(() => VantorGameData.GetRecordsCustom<Sample>("sample", rows.Add));

        Assert.Equal([1, 2], rows.Select(row => row.Count));
    }

    [Fact]
    public void Two_rows_with_one_key_name_their_sheet()
    {
        Sheet("sample", "Count,Text,Bonus\n1,a,\n1,b,");

        Assert.Contains("sample.csv", Assert.Throws<BrokenContentException>(
            () => VantorGameData.GetRecordsAsDictionary("sample", (Sample row) => row.Count)).Message);
    }

    [Fact]
    public void A_fixed_point_column_is_read_without_loss()
    {
        Sheet("sample", "Share\n1.5\n-0.25");

        // The raw value counts in steps of 1/65536: 1.5 * 65536 = 98304 and -0.25 * 65536 =
        // -16384.
        Assert.Equal([98304, -16384], VantorGameData.GetRecordsAsArray<Exact>("sample").Select(row => row.Share.RawValue));
    }

    /// <summary>
    /// A number may be left out in two ways: the column isn't there, or the row ends before it.
    /// Both give zero, or null where the value is optional.
    /// </summary>
    [Theory]
    [InlineData("PowerLevel\n1")]
    [InlineData("PowerLevel,MinDamage,AttackRange,Cost,HealthBonus\n1")]
    public void Numbers_that_an_item_sheet_leaves_out_are_zero(string sheet)
    {
        ItemSheets(sheet);

        BowDefinition bow = ItemFactory.FromCSV().GetDefinition<BowDefinition>(1);

        Assert.Equal((0, 0, 0, 0, 0), (bow.MinDamage, bow.AttackRange, bow.AttackCooldown, bow.Cost, bow.ScrapReward));
        Assert.Null(bow.AffixesSpec.HealthBonus);
    }

    /// <summary>
    /// Unlike a missing cell, one that is there but empty is an error.
    /// </summary>
    [Theory]
    [InlineData("PowerLevel,Cost,ScrapReward\n1,,6")]
    [InlineData("PowerLevel,AttackRange\n1,")]
    public void An_emptied_number_in_an_item_sheet_fails_the_load(string sheet)
    {
        ItemSheets(sheet);

        Assert.Throws<BrokenContentException>(ItemFactory.FromCSV);
    }

    [Fact]
    public void Fish_bite_by_their_weights()
    {
        // Built from the constructor's parameters, so the values in Fish must keep their order.
        string header = string.Join(',', typeof(FishRecord).GetConstructors()[0].GetParameters().Select(column => column.Name));
        Sheet("fishing - fishes", header + Fish("Eel", weight: 3) + Fish("Ghost", weight: 0) + Fish("Pike", weight: 1));
        StaticRandom.Seed(1);

        string[] bites = [.. Enumerable.Range(0, 1000).Select(_ => FishRecord.RandomPick().Id)];

        Assert.DoesNotContain("Ghost", bites);
        // Weights 3, 0 and 1 give Eel three bites in four, about 750 of 1000.
        Assert.InRange(bites.Count(id => id == "Eel"), 700, 800);

        static string Fish(string id, int weight) => $"\n{id},Common,{weight},0,0,1,1,,0,0,0,1,2,1,1";
    }

    void ItemSheets(string text)
    {
        // The factory reads all kinds of items in one go, so the same text is written to the sheet
        // of each kind.
        foreach (ItemType kind in Enum.GetValues<ItemType>())
            Sheet($"item_specs - {kind}", text);
    }

    void Sheet(string name, string text) => _content.Write($"GameData/{name}.csv", text);

    /// <summary>
    /// The three columns differ in how they take an empty cell: Count fails, Text is empty and
    /// Bonus is null.
    /// </summary>
    sealed record Sample(int Count, string Text, float? Bonus);

    sealed record Exact(Fp32 Share);
}
