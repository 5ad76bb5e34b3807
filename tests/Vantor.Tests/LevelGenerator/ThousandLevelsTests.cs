/*
 * Checks by playing that generated levels can be finished and hold what their quest asks for. The
 * one test stands in the abstract base and runs once for each nested class, whose number picks its
 * share of the levels. Quest, seed and trophies are derived from the level's number; Explore then
 * grows the level, sends an Explorer through it and compares the scene with the order. One game
 * serves a whole share, so a level has to be cleared away before the next.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.LevelGenerator;
using Vantor.Prototypes;
using Vantor.Prototypes.Places;

namespace Vantor.Tests.LevelGenerator;

/// <summary>Grows levels for all quests and walks through each. The work is dealt out to eight classes, which run side by side.</summary>
public abstract class ThousandLevelsTests(int share)
{
    /// <summary>
    /// Shares must match the nested classes below, which pass 0 to 7 once each. Otherwise levels
    /// would be left out or grown twice.
    /// </summary>
    const int Levels = 1000, Shares = 8;

    [Fact]
    public void Every_encounter_and_the_exit_can_be_reached()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        game.Step = 0.1f;
        QuestRecord[] quests = QuestCollection.FromCSV();
        // Share 3 takes the levels 3, 11, 19 and so on up to 995.
        for (int number = share; number < Levels; number += Shares)
        {
            // Everything follows from the number, so a failure can be repeated. Number 10 gives
            // seed 79190 and 370 trophies, wrapped round to stay below MaxTrophies.
            QuestRecord quest = quests[number % quests.Length];
            (int seed, int trophies) = (number * 7919, number * 37 % PowerLevelRecord.MaxTrophies);
            // The exception is caught only to add the quest, seed and trophies to the message. The
            // first failure ends the share.
            if (Record.Exception(() => Explore(game, SampleLevels.Order(quest, trophies), seed)) is { } error)
                Assert.Fail($"{quest.Name} with seed {seed} at {trophies} trophies: {error}");
        }
    }

    static void Explore(HeadlessGame game, LevelOrder order, int seed)
    {
        GeneratedLevel? level = order.Grow(seed);
        Assert.NotNull(level);
        SceneObject place = game.Scenes.Current.Child("Place");

        new Explorer(game, level, level.Enter(place)).VisitEverything();

        Assert.Single(place.FindAll<DungeonExitEncounter>());
        Assert.Equal(order.RequiredItems.Count, place.FindAll<ItemEncounter>().Count(item => item.Id == order.Quest.RequiredItem));
        // Checks both directions: a pet must be there if the quest asks for one, and must be
        // absent if not.
        Assert.Equal(order.Quest.ShouldSavePet, place.Find<PetEncounter>() != null);
        IEnumerable<EnemyRecord> enemies = level.Enemies.Mapping.GetFullMapping().Values.SelectMany(group => group.Kinds);
        Assert.Equal(order.Quest.ShouldKillSpecificEnemies, enemies.Any(enemy => order.Quest.IsRequiredEnemy(enemy.GroupId)));
        // A level left standing would add its exit and items to the counts of the next one.
        place.DestroyNow();
    }

    public sealed class First() : ThousandLevelsTests(0);
    public sealed class Second() : ThousandLevelsTests(1);
    public sealed class Third() : ThousandLevelsTests(2);
    public sealed class Fourth() : ThousandLevelsTests(3);
    public sealed class Fifth() : ThousandLevelsTests(4);
    public sealed class Sixth() : ThousandLevelsTests(5);
    public sealed class Seventh() : ThousandLevelsTests(6);
    public sealed class Eighth() : ThousandLevelsTests(7);
}
