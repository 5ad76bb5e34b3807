/*
 * Gives widget tests a headless game with one panel to put widgets on, and helpers that place a
 * button or read the labels. Subclasses share one game per test instance, and Dispose ends it.
 */
using Vantor.Interface.Kit;
using Vantor.Prototypes;

namespace Vantor.Tests.Interface.Widgets;

/// <summary>A game with an empty canvas to put widgets on.</summary>
public abstract class WidgetTest : IDisposable
{
    /// <summary>
    /// Game's initializer runs before this body, so the scene is already there.
    /// </summary>
    protected WidgetTest() => Screen = Game.Scenes.Current.Put(new Panel().OnCanvas(CanvasOrder.Hud));

    protected HeadlessGame Game { get; } = Engine.Game.Headless(TestScenes.Setup);
    protected Panel Screen { get; }

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static string[] TextsOf(Component widget) => [.. widget.Object.FindAll<Label>().Select(label => label.Text)];

    protected Button Square(Anchor anchor)
    {
        Button square = Screen.Put(new Button { Image = "coin", Width = 60, Height = 60, Anchor = anchor });
        Game.RunFrame();
        return square;
    }
}
