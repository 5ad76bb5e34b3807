/*
 * Sends sample heroes through single quests and compares how the run ended with what the hero and
 * his quest log hold afterwards. The theories take their quests by name from the game's tables
 * through NamesOf, and HeroFor turns a level and a variant number into a hero, so each case is
 * fixed by its arguments. Expedition puts the hero into the level and plays him.
 */
using Vantor.Bot;
using Vantor.Bot.Runs;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Prototypes;

namespace Vantor.Playthroughs.Tests;

public sealed class RunTests
{
    /// <summary>
    /// HeroFor multiplies this by the levels above the first: level 1 has 0 trophies, level 9 has
    /// 13 * 8 = 104.
    /// </summary>
    const int TrophiesPerLevel = 13;

    /// <summary>
    /// The place in the table goes along with the name, because the test makes the level, the
    /// variant and the seed from it.
    /// </summary>
    public static TheoryData<string, int> SpecialQuests => [.. NamesOf<SpecialQuestRecord>().Select((quest, place) => (quest, place))];

    public static TheoryData<string, int> HundredGeneratedQuests
    {
        get
        {
            string[] quests = NamesOf<DynamicQuestRecord>();
            // Spreads the hundred seeds evenly over the table, whatever its length. With 40
            // quests, seeds 0 to 2 take the first and seed 99 takes 99 * 40 / 100 = 39, the last.
            // With more than a hundred, some are passed over.
            return [.. Enumerable.Range(0, 100).Select(seed => (quests[seed * quests.Length / 100], seed))];
        }
    }

    [Theory]
    [MemberData(nameof(SpecialQuests))]
    public void A_special_quest_can_be_won(string quest, int place)
    {
        using var run = new Expedition(quest, HeroFor(level: 1 + place, place) with { Tokens = 9 }, Temper.Careful, seed: place);

        Assert.Equal(Ending.Won, run.Play().Ending);
        Assert.True(run.Hero.ActiveQuests.Single(entry => entry.id == quest).taskCompleted);
    }

    [Theory]
    [MemberData(nameof(HundredGeneratedQuests))]
    public void A_generated_quest_ends_in_the_town_and_the_log_knows_how(string quest, int seed)
    {
        // Levels run from 2 to 40. As 7 and 39 share no factor, 39 seeds in a row meet each level
        // once; seed 6 gives 2 + 42 % 39 = 5.
        using var run = new Expedition(quest, HeroFor(level: 2 + (seed * 7 % 39), seed), seed % 2 == 0 ? Temper.Careful : Temper.Careless, seed);

        // Null stands for a quest that is no longer in the log, which is how a run that was
        // neither won nor escaped must leave it. Find gives null for it below.
        bool? isDone = run.Play().Ending switch { Ending.Won => true, Ending.Escaped => false, _ => null };

        Assert.Equal(isDone, run.Hero.ActiveQuests.Find(entry => entry.id == quest)?.taskCompleted);
    }

    [Theory]
    [InlineData(0, Ending.Died)]
    [InlineData(1, Ending.Escaped)]
    public void A_hero_out_of_his_depth_dies_unless_he_can_pay_for_an_escape(int escapeTokens, Ending ending)
    {
        Temper timid = Temper.Careful with { RetreatsBelow = 0.8f };
        using var run = new Expedition("Notice_Cellar_01", new SampleHero { Trophies = 90, RunsWon = 10 }, timid, seed: 1);
        run.Hero.AddDungeonEscapeTokens(escapeTokens, "Test");

        Assert.Equal(ending, run.Play().Ending);
        Assert.Equal(0, run.Hero.DungeonEscapeTokens);
        // Only the death may cost trophies; the escape costs the token instead.
        Assert.Equal(ending == Ending.Died, run.Hero.Trophies < 90);
    }

    [Theory]
    [InlineData("Quest_Bram_010", "Music_Dungeon")]
    [InlineData("Quest_Fisherman_010", "Music_Forest")]
    [InlineData("Quest_Bram_020_BossArena", "Music_Dungeon_Boss")]
    public void A_level_has_the_music_of_its_place_or_its_boss(string quest, string music)
    {
        using var run = new Expedition(quest, new SampleHero(), Temper.Careful, seed: 1);

        run.Game.Run(seconds: 1);

        Assert.Equal(music, run.Game.Sounds.Music);
    }

    /// <summary>
    /// Theory data is gathered outside any test, so this opens a game of its own to read the table.
    /// The names are copied into an array before that game closes.
    /// </summary>
    static string[] NamesOf<T>() where T : QuestRecord
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        return [.. QuestCollection.FromCSV().OfType<T>().Select(quest => quest.Name)];
    }

    /// <summary>The variants go through all weapons, armors and pets.</summary>
    static SampleHero HeroFor(int level, int variant) => new()
    {
        Level = level,
        Trophies = TrophiesPerLevel * (level - 1),
        RunsWon = 3 * (level - 1),
        Avatar = variant % 8,
        Weapon = new[] { ItemType.Sword, ItemType.Bow, ItemType.Staff }[variant % 3],
        Armor = new[] { ItemType.Plate, ItemType.Vest, ItemType.Cape }[variant / 3 % 3],
        Rarity = (Rarity)(variant % 7 % 4),
        HasBootsAndRing = level > 3,
        Masteries = (level + 7) / 10,
        Pet = new PetType?[] { PetType.Tiger, PetType.Dragon, PetType.Phoenix, PetType.Tiger, null }[variant % 5],
    };
}
