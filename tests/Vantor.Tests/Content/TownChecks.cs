/*
 * Checks the town's plan and its chain of quests against the quests, stories and models they name,
 * and the intro's pages against their count. The chain is an ordered list: a quest's place in it
 * decides when shops open and when things come and go, so several checks compare places through
 * PlaceInChain. Quests outside the chain are of no concern here.
 */
using Vantor.App.Intro;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Town.Plan;

namespace Vantor.Tests.Content;

public sealed class TownChecks : ContentCheck
{
    static TownPlan Plan => TownPlan.Instance;
    static IReadOnlyList<TownQuest> Chain => TownQuest.Chain;
    /// <summary>
    /// OfType drops the events that have no figure, so just real things are checked.
    /// </summary>
    static IEnumerable<Thing> Things => Plan.Scenery.Concat(Plan.Wanderers).Concat(Plan.Events.Select(happening => happening.Figure).OfType<Thing>());

    [Fact]
    public void The_intro_has_as_many_pages_as_the_funnel_has_steps() =>
        Assert.Equal(IntroScene.MostPages, IntroScene.Template.Build().Object.FindAll<IntroPage>(hiddenToo: true).Count());

    [Fact]
    public void Every_special_quest_is_given_once_by_somebody_with_all_his_lines()
    {
        // Both sides are sorted, so the chain may have any order, but a missing, doubled or
        // unknown quest fails.
        Assert.Equal(Quests.OfType<SpecialQuestRecord>().Select(quest => quest.Name).Order(), Chain.Select(link => link.Quest).Order());
        // An unknown giver gives null, and two people of one name make SingleOrDefault throw. The
        // giver's model must be the one in the quest's picture.
        Every(Chain, link => Plan.People.SingleOrDefault(person => person.Name == link.Giver)?.Model == QuestOf(link).Info.ForegroundPrefabName);
        Every(Chain, link => link.OfferStories.Append(link.WaitingStory).Append(link.EndStory).All(IsStory));
        // The other way round: no quest start may be left that nobody offers.
        Every(Stories.Where(story => story.Type == StoryType.QuestStart), story => Chain.Any(link => link.OfferStories.Contains(story.Name)));
        Every(Plan.People, person => person.SmallTalk.Length > 0);
    }

    [Fact]
    public void The_chain_alone_brings_the_hero_to_his_first_quest_slot()
    {
        int reward = QuestDifficultyLevelRecord.FromCSV().Single(level => level.Difficulty == "medium").WinTrophies;
        // Counting stops at the first quest that needs trophies; any later one without a
        // requirement would not count, as it lies behind that bar.
        int open = Chain.TakeWhile(link => link.Trophies == 0).Count();

        Assert.True(open >= 8, $"Only {open} quests need no trophies.");
        // With 8 open quests and 30 trophies for each win, the first slot could cost up to 240.
        Assert.True(open * reward >= QuestTweakable.Instance.NewQuestSlotTrophyRequirements[0]);
        Every(Steps(Chain), step => step.Before.Trophies <= step.After.Trophies && step.After.Trophies <= PowerLevelRecord.MaxTrophies);
    }

    [Fact]
    public void The_plan_names_only_models_stories_and_quests_that_exist()
    {
        Every(Things, thing => IsModel(thing.Model));
        Every(Plan.Events, happening => StoryRecord.FromCSV(happening.Story).Type is StoryType.Choice or StoryType.Positive or StoryType.Negative);
        Every(Plan.Shops, stall => IsStory(stall.ClosedStory) && PlaceInChain(stall.OpensAfter) >= 0);
        Assert.Equal(Enum.GetValues<ShopKind>(), Plan.Shops.Select(stall => stall.Kind).Order());
        // Either bound may be blank. A named one must be in the chain, and the end must come later
        // than the start, not at the same quest. The type argument lets things and events pass as
        // their common StorySpot.
        Every(Things.Concat<StorySpot>(Plan.Events), spot =>
            (spot.After == "" || PlaceInChain(spot.After) >= 0) && (spot.Until == "" || PlaceInChain(spot.Until) > PlaceInChain(spot.After)));
    }

    [Fact]
    public void The_jetty_points_south_and_the_river_has_no_gaps()
    {
        Assert.Equal(180, Plan.Jetty.Yaw);
        Every(Plan.RiverStretches, stretch => Vector2.Distance(stretch.From, stretch.To) < 6);
    }

    static SpecialQuestRecord QuestOf(TownQuest link) => QuestCollection.GetQuest<SpecialQuestRecord>(link.Quest);

    static bool IsStory(string name) => Array.Exists(Stories, story => story.Name == name);

    /// <summary>
    /// Gives -1 for a quest that is not in the chain, which is why callers test for &gt;= 0.
    /// </summary>
    static int PlaceInChain(string quest) => Chain.Select(link => link.Quest).ToList().IndexOf(quest);
}
