using Vantor.Tests.Hero;

namespace Vantor.Tests.Interface.Dungeon.Dialogs;

/// <summary>A saved hero, and eyes for what is on the screen.</summary>
public abstract class DialogTest : HeroTest
{
    protected DialogTest() => Game.RunFrame();

    protected CancellationToken Token => Game.Scenes.Current.Token;

    protected IEnumerable<string> Texts => Game.Scenes.Current.FindAll<Label>().Select(label => label.Text);

    protected T Open<T>(Template<T> template) where T : Component, new() => Game.Scenes.Current.Create(template);

    protected T? Shown<T>(string name) where T : Element => Game.Scenes.Current.FindAll<T>().FirstOrDefault(element => element.Name == name);

    protected bool CanClick(string name) => Shown<Element>(name) is { } control && Game.Pointer.CanReach(control);

    protected void ClickWhenReady(string name)
    {
        Game.RunUntil(() => CanClick(name));
        Game.Run(seconds: 0.5f);
        Game.Click(name);
    }

    /// <summary>Waits for the reels, and presses once, so that the roll ends by itself.</summary>
    protected void HurryTheRoll()
    {
        Game.RunUntil(() => Game.Pointer.IsPressAwaited);
        Game.Strike(Key.Space);
        Game.RunFrame();
    }
}
