/*
 * Lays out one toast: the challenge's icon on a round patch, with its description above a bar and
 * a count. It starts hidden, which its container reads as free to use. Configure activates it, and
 * that alone starts the slide in, because the motion is set to play when shown.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

partial class ProgressChallengeNotification
{
    public static readonly Template<ProgressChallengeNotification, Panel> Template = new("Challenge toast", (toast, root) =>
    {
        (root.Width, root.Height, root.IsActive) = (480, 96, false);
        toast._background.Children.Add(toast._icon);
        // The count and the check mark share this space, and ShowDone has one of them active at a
        // time. The fixed width keeps the bar's length the same for either.
        var end = new Panel { Width = 72, Height = 30, Children = { toast._count, toast._checkMark } };
        var progress = new Row { Spacing = Theme.Near, Children = { toast._bar, end } };
        var words = new Column { Grow = 1, Children = { toast._description, progress } };
        root.Children.Add(new Board("toast")
        {
            Anchor = Anchor.Fill,
            Padding = new(24, 0, 30, 0),
            Children = { new Row { Anchor = Anchor.Fill, Spacing = 12, Children = { toast._background, words } } },
        });
        toast._motions = root.AddMotions(Appear, Disappear);
        toast._motions.WhenShown = Appear;
    });

    readonly Bar _background = new() { Shape = BarShape.Round, Width = 72, Height = 72, Colour = Colour.Clear };
    readonly Icon _icon = new(null, 62) { Anchor = Anchor.Centre }, _checkMark = new("check", 40) { Name = "Done", Anchor = Anchor.Centre };
    readonly Label _description = new() { Style = Style.Strong, Height = 32, Wraps = false, Shrinks = true };
    readonly Label _count = new() { Name = "Count", Style = Style.Strong.At(20), Anchor = Anchor.Centre, Wraps = false };
    readonly ProgressBar _bar = new(Theme.Gold, height: 24) { Grow = 1 };
    MotionPlayer _motions = null!;
}
