/*
 * Checks tuning lookups and calculations against a headless game that exists for as long as one
 * test case, since xUnit builds the class anew per case and then disposes it. Expected values rest
 * on the loaded game data, so a change to the Forest location or to the first quest in the CSV can
 * break a test here.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;
using Vantor.LevelGenerator;

namespace Vantor.Tests.GameData;

public sealed class TuningTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(20, 13, 3)]
    [InlineData(30, 5, 1)]   // 1.4999999 in single precision
    [InlineData(25, 2, 0)]
    [InlineData(25, 6, 2)]
    [InlineData(25, 10, 2)]
    [InlineData(20, -13, -3)]
    public void A_damage_buff_rounds_halves_to_the_even_neighbour(int percent, int baseDamage, int bonus)
    {
        // Equal bounds leave the draw a single percentage, so the expected bonus is exact: 25 % of
        // 10 is 2.5 and gives 2, while 25 % of 6 is 1.5 and gives 2 as well.
        Tweakable.Instance = Tweakable.Instance with { DamageBuffPercentMin = percent, DamageBuffPercentMax = percent };

        Assert.Equal(bonus, Tweakable.DamageBuffNext(new(1), baseDamage));
    }

    [Fact]
    public void Level_specs_share_the_location_that_they_name()
    {
        LevelGeneratorTweakable tuning = LevelGeneratorTweakable.Instance;

        Assert.Same(tuning.GetLocationForId("Forest"), tuning.GetLocationForTag("Forest_Large"));
        Assert.Equal("Forest", tuning.GetLocationForId("Forest")?.LocationId);
        Assert.Null(tuning.GetSpec("forest_large"));
    }

    [Fact]
    public void A_quest_in_an_unknown_place_has_no_illustration()
    {
        QuestRecord quest = QuestCollection.FromCSV()[0];

        Assert.NotNull(quest.GetIllustration());
        Assert.Null((quest with { GeneratorTag = "Moon_Small" }).GetIllustration());
        Assert.Null((quest with { GeneratorTag = "", OverrideLocation = "Moon" }).GetIllustration());
    }

    [Theory]
    [InlineData("CaveBossArena2", 1, "x", "", "", "goal_find")]
    [InlineData("CaveBossArena2", 0, "x", "wolf", "", "goal_boss")]
    [InlineData("Cave", 0, "no", "", "Tiger", "goal_foes")]
    [InlineData("Cave", 0, "", "", "Tiger", "goal_pet")]
    [InlineData("Cave", 0, "", "", "", "goal_explore")]
    public void The_task_icon_shows_the_first_goal(string name, int amount, string killAll, string enemies, string pet, string icon)
    {
        // The rows fix the precedence: an amount to find beats the boss arena, the arena beats
        // foes, and foes beat the pet. A kill-all text of "no" still counts as foes, so its being
        // non-empty matters, not its wording.
        var quest = new SideQuestRecord(name, new(), amount, "No such item", 0, killAll, enemies, 0, 0, pet, null);

        Assert.Equal($"icons/{icon}.png", QuestTweakable.Instance.GetTaskIconForQuest(quest, allowSpecificItemImages: false));
    }
}
