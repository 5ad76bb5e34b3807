/*
 * Builds the card of one fishing spot around a point that has no size of its own. The card and its
 * shine sit in _bite, which OnCatchButtonAsync shows, animates and hides as a whole, while the
 * texts and pictures are filled in for each new fish. CardRoom gives the card its size and place,
 * and FishingGround uses the same box to keep spots apart, so the two can't drift from each other.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fishing;

partial class FishButton
{
    /// <summary>What the card covers, counted from the point on the water.</summary>
    public static readonly Box CardRoom = new(new(-124, -262), new(248, 236));

    readonly Card _card;
    readonly Board _ground = new("slot_common") { Height = 122 };
    readonly Icon _illustration = new(null, 114) { Anchor = Anchor.Centre };
    readonly Label _name = new() { Style = Style.Strong, Height = 34, TextAlign = Align.Centre, Wraps = false, Shrinks = true };
    readonly Tag _band = new("", Colour.White);
    readonly Label _difficulty = new() { Style = Style.Number.At(28) };
    readonly Halo _shine = new Halo(Colour.White, 460).Pulsing();
    readonly Icon _eater = new(null, 72) { Margin = new(-40, -42, 0, 0) };
    readonly Board _wish = new("hud") { Name = "Wish", Height = 38, Padding = new(14, 0), Margin = new(34, -32, 0, 0) };
    readonly Label _wishCount = new() { Style = Style.Strong.At(20), Anchor = Anchor.Centre, Wraps = false };
    /// <summary>
    /// Hidden until the fish surfaces. While the catch is animated it ignores the pointer, so that
    /// the same fish can't be clicked twice.
    /// </summary>
    readonly Panel _bite = new() { Width = CardRoom.Size.X, Height = CardRoom.Size.Y, Anchor = Anchor.Centre, IsActive = false };

    /// <summary>The element itself is only the point on the water; the card comes up above it.</summary>
    /// <param name="onHooked">Called in the very moment of the click.</param>
    public FishButton(Key key, Action onHooked)
    {
        (Anchor, Width, Height) = (Anchor.Centre, 0, 0);
        _card = new() { Name = $"Fish {Shortcuts.NameOf(key)}", Key = key, Repeats = Repeats.Anticipated, Anchor = Anchor.Fill, Padding = 14 };
        // Runs within the click itself, before the wait in OnCatchButtonAsync goes on, so the
        // owner can shut the other spots at once.
        _card.Clicked += _ => onHooked();
        _ground.Children.Add(_illustration);
        _wish.Children.Add(_wishCount);
        var demand = new Row { Children = { _band, new Spacer(), _difficulty } };
        _card.Children.Add(new Column { Anchor = Anchor.Fill, Spacing = 6, Children = { _ground, _name, demand } });
        _card.Children.Add(_wish);
        _card.Children.Add(_eater);
        _card.Children.Add(new KeyCap(key) { Anchor = Anchor.TopRight, Margin = new(0, -26, -24, 0) });
        _bite.Children.Add(_shine);
        _bite.Children.Add(_card);
        // The middle of CardRoom is (-124 + 124, -262 + 118) = (0, -144), so the card reaches from
        // 262 to 26 units above the point.
        Children.Add(new Panel { Anchor = Anchor.Centre, Shift = CardRoom.Middle, Children = { _bite } });
    }
}
