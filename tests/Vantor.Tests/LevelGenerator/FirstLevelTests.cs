using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Town.Plan;
using Vantor.Hero;
using Vantor.LevelGenerator;
using Vantor.Prototypes;

namespace Vantor.Tests.LevelGenerator;

public sealed class FirstLevelTests
{
    [Fact]
    public void Every_new_hero_meets_two_kinds_of_enemies_and_no_find_twice()
    {
        using HeadlessGame game = Game.Headless(TestScenes.Setup);
        QuestRecord quest = QuestCollection.FromCSV().Single(row => row.Name == TownQuest.Chain[0].Quest);
        for (int heroes = 0; heroes < 8; heroes++)
        {
            CharacterData hero = new SampleHero().Create();
            hero.AddQuestToLog(quest, allowDifficulties: false);
            hero.EnterDungeon(quest);

            GeneratedLevel level = LevelOrder.For(quest, hero).Grow(hero.CurrentDungeonRandomSeed)!;

            IEnumerable<EnemyRecord> kinds = level.Enemies.Mapping.GetFullMapping().Values.SelectMany(group => group.Kinds);
            Assert.InRange(kinds.CountBy(kind => kind.GroupId).Count(), 2, 4);
            Assert.Distinct(level.Root.Object.FindAll<ResourceEncounter>().Select(find => find.Object.Find<ModelView>()!.Model));
        }
    }
}
