/*
 * Lays out the masteries screen: a narrow column with a tab for each category, and beside it the
 * bars of all masteries.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

partial class MasteryPopup
{
    public static readonly Template<MasteryPopup, Backdrop> Template = new("Masteries screen", (screen, backdrop) =>
    {
        (backdrop.Layering.Order, backdrop.Layering.IsModal) = (CanvasOrder.TownTabs, false);
        var tabs = new Column { Width = 260, Anchor = Anchor.Fill, Spacing = 12 };
        var bars = new Column { Grow = 1, Anchor = Anchor.Fill, Spacing = 12 };
        Array.ForEach(screen._tabs, tabs.Children.Add);
        Array.ForEach(screen._bars, bars.Children.Add);
        backdrop.Children.Add(new Window(WindowSize.Large, "Masteries", canClose: false)
        {
            Body = { Children = { new Row { Grow = 1, Spacing = Theme.Far, Children = { tabs, bars } } } },
        });
    });

    readonly MasteryPopupTab[] _tabs = [.. Enum.GetValues<MasteryCategory>().Select(category => new MasteryPopupTab(category))];
    /// <summary>
    /// One bar for each mastery, which the popup relies on when it looks one up with Single. Bars
    /// of all categories sit in the same column, and Refresh hides those that don't belong to the
    /// current one.
    /// </summary>
    readonly MasteryPopupTitleBar[] _bars = [.. Enum.GetValues<MasteryType>().Select(mastery => new MasteryPopupTitleBar(mastery))];
}
