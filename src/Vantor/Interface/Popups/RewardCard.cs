/*
 * Stacks an icon in a pulsing halo, an amount and a caption. Amount and caption change together
 * through Text, which CountTo sets at each step of its count. FlyerOf adds a flyer to the icon, so
 * that the reward can set off from the card.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Popups;

/// <summary>One thing that is won or lost: a large icon in its own light, an amount and a word.</summary>
public sealed class RewardCard : Board
{
    /// <summary>
    /// LevelUpPopup works out the width of its window from this too, so a change here affects that
    /// layout.
    /// </summary>
    public const float UsualWidth = 184;

    readonly Icon _icon;
    readonly Label _amount = new() { Style = Style.Number.At(38), TextAlign = Align.Centre, Wraps = false, Shrinks = true };
    readonly Label _words = new() { Style = Style.Body.In(Theme.Muted), TextAlign = Align.Centre, Wraps = false };
    readonly string _caption, _captionOfOne;

    public RewardCard(string icon, string caption, Colour light, string? captionOfOne = null) : base("inset")
    {
        (_words.Text, _caption, _captionOfOne) = (caption, caption, captionOfOne ?? caption);
        (Name, Width, Height, Padding) = (caption, UsualWidth, 204, new(8, 12));
        _icon = new(icon, 88) { Anchor = Anchor.Centre };
        var picture = new Panel { Grow = 1, Children = { new Halo(light.WithAlpha(0.45f), 170).Pulsing(), _icon } };
        Children.Add(new Column { Anchor = Anchor.Fill, Children = { picture, _amount, _words } });
    }

    public string Text
    {
        get => _amount.Text;
        // The whole text is compared: "1" gives "Trophy", while "+1" keeps "Trophies".
        set => (_amount.Text, _words.Text) = (value, value == "1" ? _captionOfOne : _caption);
    }

    /// <summary>Pops in, and counts up from nothing.</summary>
    public void CountTo(int amount, string sign = "", int turn = 0)
    {
        this.Reveal(turn);
        // Rounding up keeps the steps whole and ends on the exact amount: 2.1 on the way to 5
        // shows 3. The task is dropped, so the caller goes on at once.
        Count(0, amount, Theme.Count, number => Text = $"{sign}{Math.Ceiling(number)}").Drop();
    }

    public ResourceFlyer FlyerOf(VantorResources.Resource resource) => _icon.Add<ResourceFlyer>(flyer =>
        (flyer.Type, flyer.Duration, flyer.ExtraScaleInTheMiddle, flyer.ExtraScaleInTheEnd) = (resource, 0.7f, 0, -0.4f));
}
