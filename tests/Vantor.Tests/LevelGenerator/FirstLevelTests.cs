/*
 * Checks which enemies and finds the early quests offer, on levels grown just as a hero would get
 * them. Grow makes a new hero, has him take the quest and enter, and grows the level from the seed
 * he then carries; FamiliesIn lists the enemy families in it.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;

namespace Vantor.Tests.LevelGenerator;

public sealed class FirstLevelTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(TestScenes.Setup);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Every_new_hero_meets_two_kinds_of_enemies_and_no_find_twice()
    {
        for (int heroes = 0; heroes < 8; heroes++)
        {
            GeneratedLevel level = Grow(TownQuest.Chain[0].Quest, trophies: 0);

            Assert.InRange(FamiliesIn(level).Count(), 2, 4);
            // Compared by model, so two finds that look the same count as one find met twice.
            Assert.Distinct(level.Root.Object.FindAll<ResourceEncounter>().Select(find => find.Object.Find<ModelView>()!.Model));
        }
    }

    [Fact]
    public void The_cellar_holds_the_bony_guests_that_Nettie_speaks_of()
    {
        for (int trophies = 0; trophies < 10; trophies++)
            Assert.Contains("skeleton", FamiliesIn(Grow("Quest_Nettie_010", trophies)));
    }

    static GeneratedLevel Grow(string name, int trophies)
    {
        QuestRecord quest = QuestCollection.FromCSV().Single(row => row.Name == name);
        CharacterData hero = new SampleHero { Trophies = trophies }.Create();
        hero.AddQuestToLog(quest, allowDifficulties: false);
        // Entering comes after the quest is in the log and before the seed is read from the hero
        // below.
        hero.EnterDungeon(quest);
        return LevelOrder.For(quest, hero).Grow(hero.CurrentDungeonRandomSeed)!;
    }

    static IEnumerable<string> FamiliesIn(GeneratedLevel level) =>
        level.Enemies.Mapping.GetFullMapping().Values.SelectMany(group => group.Kinds).Select(kind => kind.GroupId).Distinct();
}
