/*
 * Lays out a quest's card: a framed picture on the left, and on the right the title line above the
 * facts and the button. The constructor only arranges the parts; Configure in the other half of
 * the class fills, tints and hides them, and may do so again whenever the card is reused.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

partial class QuestMenuItem
{
    readonly Beacon _glow = new();
    readonly Board _gradient = new("glow") { Name = "Gradient", Anchor = Anchor.Fill, IgnoresPointer = true };
    readonly Picture _place = new() { Fit = Fit.Cover, Anchor = Anchor.Fill, Colour = Colour.White.Mix(Theme.Ink, 0.25f) };
    /// <summary>
    /// Starts at full size; ShowPictures makes it smaller and moves it to a corner when a giver is
    /// shown.
    /// </summary>
    readonly Icon _goal = new(null, 108);
    readonly Icon _giver = new(null, 150) { Anchor = Anchor.TopLeft, Margin = new(-14, -2, 0, -30) };
    /// <summary>
    /// A narrow bar beside the title that ShowWords tints with the quest's banner colour.
    /// </summary>
    readonly Panel _kind = new() { Width = 8, Height = 32 };
    readonly Label _title = new() { Style = Style.Heading.At(28), Grow = 1, Wraps = false, Shrinks = true };
    readonly DifficultyTag _difficulty = new();
    readonly IconLabel _mission = new(null, "", 36, Style.Body.At(24)) { Height = 38, Label = { Grow = 1, Wraps = false, Shrinks = true } };
    readonly RewardLine _rewards = new(38);

    public QuestMenuItem()
    {
        (Height, Padding) = (160, new(18, 14, 22, 16));
        var layers = new Panel { Anchor = Anchor.Fill, Margin = 5, Colour = Theme.Night, Clips = true, Children = { _place, _giver, _goal } };
        var picture = new Panel { Width = 176, Height = 130, Children = { layers, new Board("frame") { Anchor = Anchor.Fill } } };
        var head = new Row { Height = 42, Spacing = 14, Margin = new(Theme.Near, 0, 0, 0), Children = { _kind, _title, _difficulty } };
        var facts = new Column { Grow = 1, Spacing = 6, Children = { _mission, _rewards } };
        var words = new Column { Grow = 1, Spacing = 2, Children = { head, new Row { Spacing = Theme.Gap, Children = { facts, Button } } } };
        Children.Add(_gradient);
        Children.Add(_glow);
        Children.Add(new Row { Anchor = Anchor.Fill, Spacing = Theme.Gap, Children = { picture, words } });
        // Negative margins cancel the card's padding (18, 14, 22, 16), so both lights reach its
        // edges. Padding must be set before this line.
        _glow.Margin = _gradient.Margin = new(-Padding.Left, -Padding.Top, -Padding.Right, -Padding.Bottom);
    }

    /// <summary>
    /// Public because the log gives the first row's button a shortcut and the tutorial's mark.
    /// </summary>
    public PushButton Button { get; } = new("Look") { Width = 210, Height = 62 };
}
