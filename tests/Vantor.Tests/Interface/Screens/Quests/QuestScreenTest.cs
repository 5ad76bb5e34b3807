using Vantor.GameData;
using Vantor.Hero.Quests;
using Vantor.Tests.Hero;

namespace Vantor.Tests.Interface.Screens.Quests;

/// <summary>A saved hero in front of a screen that is looked at and clicked.</summary>
public abstract class QuestScreenTest : HeroTest
{
    protected static QuestRecord[] Notices => [.. QuestCollection.FromCSV().OfType<DynamicQuestRecord>()];

    protected CancellationTokenSource Caller { get; } = new();

    protected string[] Texts => [.. All<Label>().Where(label => label.IsActiveInWorld).Select(label => label.Text)];

    protected static QuestProgress Accept(QuestRecord quest, bool isDone = false)
    {
        Hero.AddQuestToLog(quest, allowDifficulties: false);
        Hero.ActiveQuests[^1].taskCompleted = isDone;
        return Hero.ActiveQuests[^1];
    }

    protected IReadOnlyList<T> All<T>() where T : class => Game.Scenes.Current.FindAll<T>();

    protected bool Shows<T>() where T : class => All<T>().Count > 0;

    /// <summary>Waits until the control can be used, clicks it, and lets the screen come to rest.</summary>
    protected void Click(string name)
    {
        Game.RunUntil(() => All<Button>().Any(button => button.Name == name && button.CanInteract));
        Game.Run(seconds: 0.4f);
        Click(All<Button>().First(button => button.Name == name));
    }

    protected void Click(Element element)
    {
        Game.Click(element);
        Game.Run(seconds: 1);
    }
}
