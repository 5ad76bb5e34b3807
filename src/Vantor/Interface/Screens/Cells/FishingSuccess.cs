/*
 * Shows a caught fish in a window that the template builds around the card's own cell, label and
 * button. OpenAsync fills these elements first, then shows the card and hands it the next click on
 * the close button as the thing to wait for.
 */
using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

/// <summary>A card that shows off one caught fish.</summary>
public sealed class FishingSuccess : Popup
{
    public static readonly Template<FishingSuccess, Backdrop> Template = new("Fish caught", (card, backdrop) =>
        backdrop.Children.Add(new Window(new(Width: 560, Height: null), "Caught!", canClose: false)
        {
            Body = { Children = { new Panel { Height = 240, Children = { new Halo(Theme.Gold, 460).Pulsing(), card._cell } }, card._description } },
            Footer = { Children = { card._close } },
        }));

    /// <summary>
    /// Passive, because it only displays the fish; the answer comes from the button.
    /// </summary>
    readonly Cell _cell = new(200) { IsPassive = true, Anchor = Anchor.Centre };
    readonly Label _description = new() { Style = Style.Heading.At(32), TextAlign = Align.Centre };
    readonly PushButton _close = new("Close", Tone.Gold) { Grow = 1, Keys = Shortcuts.GoOn };

    public Task OpenAsync(FishRecord fish, CancellationToken token)
    {
        _cell.Show(fish.Sprite, fish.Rarity);
        (_description.Text, _description.Colour) = (fish.Id, Theme.Of(fish.Rarity));
        return Show(open => (Task)_close.NextClick(open), token);
    }
}
