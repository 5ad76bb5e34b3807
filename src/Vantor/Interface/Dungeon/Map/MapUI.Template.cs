/*
 * Lays out the map popup: the chart in its frame, with title, hint and the teleport controls over
 * its edges. The template passes the chart's pointer events to Pan, Zoom and Pick and leaves the
 * backdrop switched off until the map is opened. Choose then decides which of the teleport
 * controls is seen.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Map;

partial class MapUI
{
    public static readonly Template<MapUI, Backdrop> Template = new("Map popup", (map, backdrop) =>
    {
        (backdrop.IsActive, backdrop.Shade.Keys) = (false, Shortcuts.Cancel);
        (map.Chart.Dragged, map.Chart.Wheeled, map.Chart.Clicked) = (map.Pan, map.Zoom, map.Pick);
        backdrop.Children.Add(new Panel
        {
            Anchor = Anchor.Centre,
            Children =
            {
                map.Chart,
                new Board("frame") { Anchor = Anchor.Fill, Margin = -6, TakesPointer = false },
                map._title,
                map._hint,
                map._teleportInstruction.PoppingUp(),
                map._teleportButton.PoppingUp(),
            },
        });
    });

    /// <summary>
    /// OpenAsync writes the text. If this reaches further down, TitleDepth in MapChart must grow
    /// too, or the hero pin will run into it.
    /// </summary>
    readonly Banner _title = new("") { Anchor = Anchor.Top, Margin = new(0, -40, 0, 0), MinWidth = 460, IgnoresPointer = true };

    readonly Board _hint = new("hud")
    {
        Height = 48,
        Padding = new(Theme.Inner, 0),
        Anchor = Anchor.BottomLeft,
        Margin = Theme.Inner,
        IgnoresPointer = true,
        Children = { new Label("Drag to move, scroll to zoom", Style.Body.In(Theme.Muted)) { Anchor = Anchor.Centre } },
    };

    /// <summary>
    /// Shares the bottom edge with the button below. Choose never shows both: this one needs an
    /// available teleport and no chosen destination.
    /// </summary>
    readonly Board _teleportInstruction = new("hud")
    {
        Name = "Teleport instruction",
        Height = 60,
        Padding = new(Theme.Inner, 0, Theme.Far, 0),
        Anchor = Anchor.Bottom,
        Margin = new(0, 0, 0, -44),
        IgnoresPointer = true,
        Children = { new IconLabel("teleport", "Click a green waypoint to teleport there") { Anchor = Anchor.Centre } },
    };

    readonly PushButton _teleportButton = new("Teleport", Tone.Gold, "teleport")
    {
        Width = 440,
        Height = 80,
        Anchor = Anchor.Bottom,
        Margin = new(0, 0, 0, -54),
        Keys = Shortcuts.Confirm,
    };
}
