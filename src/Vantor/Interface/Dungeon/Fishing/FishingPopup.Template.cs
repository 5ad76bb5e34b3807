/*
 * Sets up the screen for fishing: the spots on the water, the hint and the baits at the bottom,
 * the close button, and the dusk and the wheel for the reels. The backdrop is clear, so the
 * world's own water stays in view. A click on any fish makes the whole water ignore the pointer,
 * and RollAsync opens it again once the reels are done.
 */
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fishing;

partial class FishingPopup
{
    /// <summary>Where the spots lie if there is water, from the middle of the screen.</summary>
    static readonly Vector2[] UsualPlaces = [new(-480, -80), new(0, -40), new(480, 80)];

    public static readonly Template<FishingPopup, Backdrop> Template = new("FishingPopup", (popup, backdrop) =>
    {
        backdrop.Shade.Colour = Colour.Clear;
        Panel water = backdrop.Put(popup._water);
        // One fish at a time: each costs a bait.
        popup._spots = [.. UsualPlaces.Select((place, i) => new FishButton(Key.Digit1 + i, () => water.IgnoresPointer = true) { Shift = place })];
        Array.ForEach(popup._spots, water.Children.Add);
        var hint = new Board("hud") { Anchor = Anchor.Centre, Height = 56, Padding = new(Theme.Far, 0) };
        hint.Children.Add(new Label("Click a fish when it comes up. Each try costs a bait.", Style.Strong) { Anchor = Anchor.Centre, Wraps = false });
        backdrop.Children.Add(new Column { Anchor = Anchor.Bottom, Margin = 24, Spacing = Theme.Near, Children = { hint, popup._baits } });
        backdrop.Children.Add(popup._close);
        // Dusk and wheel come after everything else, so that the shade lies over the water and the
        // baits, and the wheel over the shade.
        backdrop.Children.Add(popup._dusk);
        backdrop.Children.Add(popup._wheel);
    });

    readonly Panel _water = new() { Anchor = Anchor.Fill };
    readonly BaitTray _baits = new() { Anchor = Anchor.Centre };
    readonly IconButton _close =
        new("close", 72, Tone.Red) { Name = "Close", Keys = Shortcuts.Cancel, Anchor = Anchor.TopRight, Margin = new(24, 112) };
    readonly Panel _dusk = new() { Anchor = Anchor.Fill, Colour = Theme.Shade, IsActive = false };
    readonly SkillCheckRoll _wheel = new();
    /// <summary>
    /// Empty until the template has run; FishAsync keeps one visit going for each entry.
    /// </summary>
    FishButton[] _spots = [];
}
