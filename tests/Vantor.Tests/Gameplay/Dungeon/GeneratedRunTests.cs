/*
 * Plays one quest of each listed kind from its generated level back to the town. The theory
 * prepares a strong hero, enters the quest, spawns the level, checks its music and leaves the
 * playing to Explorer.
 */
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Runs;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class GeneratedRunTests
{
    [Theory]
    [InlineData("Quest_Bram_010", "Music_Dungeon")]                     // find the exit
    [InlineData("Quest_Fisherman_010", "Music_Forest")]                 // find a thing
    [InlineData("Quest_Pell_010", "Music_Dungeon")]                     // defeat one kind
    [InlineData("Quest_Tamsin_010", "Music_Forest")]                    // free a pet
    [InlineData("Quest_Bram_020_BossArena", "Music_Dungeon_Boss")]      // defeat all
    public void A_quest_of_each_kind_can_be_won_in_its_generated_level(string quest, string music)
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        (game.Tolerated, game.Step) = (LevelOrder.RetryMessages, 1f / 30);
        // This seed and the level's own seed below are both fixed, so that a failing case can be
        // repeated.
        CorvaneCore.Random.StaticRandom.Seed(1);
        CharacterData hero = (SampleHero.Veteran with { Trophies = 125, QuestSlots = 0 }).Create();
        // The hero cannot run out of health, so the result rests on finding and finishing the
        // task.
        SimulationDebugOptions.Instance.HasInfiniteHealth = true;
        HandMadeLevel.EnterQuest(quest);
        hero.CurrentDungeonRandomSeed = 7;
        GeneratedLevelScene.SpawnGeneratedLevel(QuestCollection.GetQuest<QuestRecord>(quest));
        game.Run(seconds: 1);
        Assert.Equal(music, game.Sounds.Music);

        new Explorer(game).PlayToTheTown(atMostSeconds: 1200);

        // Single also fails when the quest is missing from the active ones or listed twice.
        Assert.True(hero.ActiveQuests.Single(entry => entry.id == quest).taskCompleted);
    }
}
