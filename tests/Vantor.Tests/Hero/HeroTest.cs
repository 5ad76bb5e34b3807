using CorvaneCore.Random;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Quests;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

/// <summary>A game with a new hero, who is saved into preferences that live in memory.</summary>
public abstract class HeroTest : IDisposable
{
    protected const string SaveKey = "hero", Reason = "Test";

    protected HeroTest()
    {
        Game = Engine.Game.Headless(TestScenes.Setup with { LogSinks = [Logged.Add] });
        StaticRandom.Seed(1);
        Reload();
    }

    protected static CharacterData Hero => PlayerState.CharacterData;
    protected static ItemFactory Factory => ItemFactory.FromCSV();
    protected static QuestRecord SpecialQuest => QuestCollection.FromCSV().OfType<SpecialQuestRecord>().First();

    protected HeadlessGame Game { get; }
    protected List<LogEntry> Logged { get; } = [];

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>As if the process had died and started again: only what was saved is left.</summary>
    protected static (int Loaded, int Current) Reload() => PlayerState.InitialiseWithPlayerPrefs(SaveKey);

    protected static QuestRecord QuestOf(QuestProgress entry) => QuestCollection.GetQuest<QuestRecord>(entry.id);

    protected static T Make<T>(int level, AffixFlags affixes = AffixFlags.None) where T : Item => Factory.CreateItemForPowerLevel<T>(level, affixes);

    protected void Wait(double minutes) => Game.Now += TimeSpan.FromMinutes(minutes);
}
