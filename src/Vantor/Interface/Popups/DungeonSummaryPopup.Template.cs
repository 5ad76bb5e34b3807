using Vantor.GameData;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Popups;

partial class DungeonSummaryPopup
{
    const float WindowWidth = 940, SideWidth = 460;

    public static readonly Template<DungeonSummaryPopup, Backdrop> Template = new("Summary", (popup, backdrop) =>
    {
        var stage = new Panel { Anchor = Anchor.Centre, Width = WindowWidth + (2 * (SideWidth + Theme.Gap)), Margin = new(0, 124, 0, 0) };
        stage.Children.Add(new Panel { Anchor = Anchor.Top, Children = { popup._light } });
        stage.Children.Add(popup.BuildWindow());
        stage.Children.Add(new Column
        {
            Width = SideWidth,
            Anchor = Anchor.Right,
            Margin = new(0, -124, 0, 0),
            Spacing = 12,
            Children = { popup._wornSide, popup._findSide, popup._bookDetails },
        });
        popup._wornSide.Children.Add(popup._wornDetails);
        Array.ForEach<Element>([popup._findDetails, popup._refusal, popup._equip, popup._scrap], popup._findSide.Children.Add);
        popup._scrap.Icon.Add<ResourceFlyer>();
        backdrop.Children.Add(stage);
    });

    readonly Halo _light = new Halo(Theme.Gold.WithAlpha(0.5f), 760).Pulsing();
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
    readonly Column _tasks = new() { Spacing = 12, Opacity = 0, Margin = new(0, Theme.Gap, 0, 0) };
    readonly TaskRow _firstTask = new() { Label = { Style = Style.Body.At(24) } };
    readonly TaskRow _secondTask = new("talk") { Label = { Style = Style.Body.At(24) } };
    readonly Panel _lootHead = new() { Height = 44, Opacity = 0 };
    readonly Pill _purse = new("coin") { IsActive = false, Anchor = Anchor.Right };
    readonly Pill _earnings = new("coin") { Name = "Earnings", IsActive = false };
    readonly Panel _lootArea = new();
    readonly LootShelf _shelf = new(cellSize: 138) { IsActive = false, Anchor = Anchor.Fill };
    readonly IconLabel _noLoot =
        new("bag", Prose.RunWithoutFinds.Text, 72, Style.Speech.In(Theme.Muted)) { IsActive = false, Anchor = Anchor.Centre };

    readonly PushButton _return = new("Back to town", Tone.Gold, "town")
    {
        IsActive = false,
        Width = 560,
        Height = 84,
        Keys = Shortcuts.GoOn,
        Label = { Style = Style.Button.At(30) },
    };

    readonly Panel _wornSide = new() { IsActive = false };
    readonly Column _findSide = new() { IsActive = false, Spacing = 12 };
    readonly InventoryItemDetails _wornDetails = new() { Name = "Worn", Anchor = Anchor.AlongTop }, _findDetails = new() { Name = "Find" };
    readonly BookDetails _bookDetails = new() { IsActive = false };
    readonly ListRow _refusal = new("lock") { Label = { Colour = Theme.Bad } };
    readonly PushButton _equip = new("Equip") { Sound = "equip" };
    readonly PushButton _scrap = new("Scrap", icon: "coin") { Sound = "coin" };

    Window BuildWindow()
    {
        Array.ForEach<Element>([_outcome, _firstTask, _secondTask], _tasks.Children.Add);
        Array.ForEach<Element>([_shelf, _noLoot], _lootArea.Children.Add);
        var heading = new Label("You found", Style.Heading.At(28)) { Wraps = false };
        _lootHead.Children.Add(new Row { Anchor = Anchor.Centre, Spacing = Theme.Gap, Children = { heading, _earnings } });
        _lootHead.Children.Add(_purse);
        return new(new(WindowWidth, Height: null))
        {
            Children = { _emblem, _banner },
            Body = { Children = { _tasks, new Divider(), _lootHead, _lootArea } },
            Footer = { Height = 84, Children = { _return } },
        };
    }
}
