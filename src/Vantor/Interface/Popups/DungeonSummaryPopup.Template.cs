/*
 * Lays out the summary from elements that the popup keeps in fields, so that its other methods can
 * fill and show them. The template puts them into a stage of fixed size, with the window in the
 * centre and the cards for the selected find at the lower right. What appears later starts
 * inactive or with an opacity of 0, and is shown by RevealAsync, Select or Compare.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;

namespace Vantor.Interface.Popups;

partial class DungeonSummaryPopup
{
    /// <summary>As high as the tallest cards with their buttons, so that these stay where they are whatever is chosen.</summary>
    const float StageHeight = 930;

    const float WindowWidth = 940, SideWidth = 460;

    public static readonly Template<DungeonSummaryPopup, Backdrop> Template = new("Summary", (popup, backdrop) =>
    {
        // The side width is counted twice to keep the window in the centre although only the right
        // side is used: 940 + 2 * (460 + 16) = 1892. The window then spans 476 to 1416, and the
        // cards start at 1432, one gap further.
        var stage = new Panel
        {
            Width = WindowWidth + (2 * (SideWidth + Theme.Gap)),
            Height = StageHeight,
            Anchor = Anchor.Centre,
            Margin = new(0, 124, 0, 0),
        };
        stage.Children.Add(new Panel { Anchor = Anchor.Centre, Children = { popup._light, popup.BuildWindow() } });
        stage.Children.Add(new Column
        {
            Width = SideWidth,
            Anchor = Anchor.BottomRight,
            Spacing = 12,
            Children = { popup._findDetails, popup._wornDetails, popup._findActions, popup._bookDetails },
        });
        // The refusal and the equip button can stand one after the other because Compare switches
        // on just one of them; the scrap button follows below either.
        Array.ForEach<Element>([popup._refusal, popup._equip, popup._scrap], popup._findActions.Children.Add);
        backdrop.Children.Add(stage);
    });

    readonly Halo _light = new Halo(Theme.Gold.WithAlpha(0.5f), 760) { Anchor = Anchor.Top }.Pulsing();
    readonly Icon _emblem = new(null, 120) { Anchor = Anchor.Top, Margin = new(0, -196, 0, 0) };

    readonly Banner _banner = new("Back in one piece", Theme.Story)
    {
        IsActive = false,
        Width = 720,
        Height = 92,
        Anchor = Anchor.Top,
        Margin = new(0, -88, 0, 0),
    };

    readonly Label _outcome = new() { Style = Style.Strong.At(26), TextAlign = Align.Centre };
    /// <summary>
    /// Transparent and not inactive, so that it can hold its room in the window, which is as high
    /// as its content, before it is revealed.
    /// </summary>
    readonly Column _tasks = new() { Spacing = 12, Opacity = 0, Margin = new(0, Theme.Gap, 0, 0) };
    readonly TaskRow _firstTask = new() { Label = { Style = Style.Body.At(24) } };
    readonly TaskRow _secondTask = new("talk") { Label = { Style = Style.Body.At(24) } };
    readonly Label _lootHead = new("You found", Style.Heading.At(28)) { TextAlign = Align.Centre, Opacity = 0 };
    /// <summary>
    /// OpenAsync gives it the height of the shelf, so the room for the loot is set while both the
    /// shelf and the note about no finds are still inactive.
    /// </summary>
    readonly Panel _lootArea = new();
    readonly LootShelf _shelf = new(cellSize: 138) { IsActive = false, Anchor = Anchor.Fill };
    readonly IconLabel _noLoot =
        new("bag", Prose.RunWithoutFinds.Text, 72, Style.Speech.In(Theme.Muted)) { IsActive = false, Anchor = Anchor.Centre };

    /// <summary>
    /// Answers to Enter, Space and Escape, as it is the only way out of this window. It stays
    /// inactive until the last step of RevealAsync.
    /// </summary>
    readonly PushButton _return = new("Back to town", Tone.Gold, "town")
    {
        IsActive = false,
        Width = 560,
        Height = 84,
        Keys = Shortcuts.GoOn,
        Label = { Style = Style.Button.At(30) },
    };

    readonly Column _findActions = new() { IsActive = false, Spacing = 12 };
    readonly InventoryItemDetails _findDetails = new() { Name = "Find", IsActive = false }, _wornDetails = new() { Name = "Worn", IsActive = false };
    readonly BookDetails _bookDetails = new() { IsActive = false };
    readonly ListRow _refusal = new("lock") { Height = 72, Label = { Colour = Theme.Bad } };
    readonly PushButton _equip = new("Equip") { Sound = "equip" };
    readonly PushButton _scrap = new("Scrap", icon: "coin") { Sound = "coin" };

    Window BuildWindow()
    {
        Array.ForEach<Element>([_outcome, _firstTask, _secondTask], _tasks.Children.Add);
        Array.ForEach<Element>([_shelf, _noLoot], _lootArea.Children.Add);
        // Without a title the window has neither a ribbon nor a close button. The initialisers add
        // to the children that its constructor has put in, and naming Footer creates that row on
        // first use.
        return new(new(WindowWidth, Height: null))
        {
            Children = { _emblem, _banner },
            Body = { Children = { _tasks, new Divider(), _lootHead, _lootArea } },
            Footer = { Height = 84, Children = { _return } },
        };
    }
}
