/*
 * Shared ground for the tests of the hero's screens: it opens a screen in the headless game, finds
 * its elements by type or name, and plays clicks. Open starts a visit and keeps its task in Visit,
 * Close cancels it, and Settle runs the game between steps. The finders read the current scene at
 * each call, so results taken earlier may be out of date after a click.
 */
using Vantor.Hero;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Heroes;
using Vantor.Interface.Widgets;
using Vantor.Tests.Hero;

namespace Vantor.Tests.Interface.Screens.Heroes;

/// <summary>A saved hero who opens the tabs of the town as a player does.</summary>
public abstract class HeroScreenTest : HeroTest
{
    CancellationTokenSource _tab = new();

    protected Task Visit { get; private set; } = Task.CompletedTask;
    protected string[] Texts => [.. All<Label>().Select(label => label.Text)];

    /// <summary>The element that the tutorial points at.</summary>
    protected string? PointedAt => All<InstructionTarget>().SingleOrDefault(target => target.Tooltip is { IsVisible: true })?.Object.Name;

    protected T[] All<T>() where T : class => [.. Game.Scenes.Current.FindAll<T>()];

    protected bool Shows(string name) => All<Element>().Any(element => element.Name == name);

    protected T Named<T>(string name) where T : Element => All<T>().Single(element => element.Name == name);

    protected void StartTutorial() => Game.Scenes.Current.Add<TutorialTooltipManager>().Setup(Hero);

    protected void OpenHero() => Open(HeroPopup.Template, (screen, token) =>
        screen.OpenAsync(Hero, PlayerState.Items, PlayerState.Pets, PlayerState.Fishes, PlayerState.Baits, token));

    protected void Open<T>(Template<T> template, Func<T, CancellationToken, Task> open) where T : Component, new()
    {
        // A cancelled source can't be used again, so a second visit in one test needs a new one.
        _tab = new();
        // Not awaited, because the task lasts as long as the screen is open and the test has to
        // run the frames meanwhile.
        Visit = template.ShowAsync(screen => open(screen, _tab.Token));
        Settle();
    }

    protected void Close()
    {
        _tab.Cancel();
        Game.RunUntil(() => Visit.IsCompleted);
    }

    protected void Click(params string[] names)
    {
        foreach (string name in names)
        {
            Game.Click(name);
            Settle();
        }
    }

    protected void Settle() => Game.Run(0.6f);
}
