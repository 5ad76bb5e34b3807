/*
 * Lays out the badge as an hourglass, a ribbon and a counter in one row, which pulses as a whole.
 * The row ignores the pointer, so it doesn't take presses from the button beneath. It starts
 * inactive until Show picks the elements and their colour.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

partial class NotificationDot
{
    const string Pulse = "BadgePulse";

    /// <summary>Hidden at first. It sits on the top right corner of what it is created on.</summary>
    public static readonly Template<NotificationDot, Row> Template = new("Notification", (dot, row) =>
    {
        (row.Anchor, row.Margin, row.IgnoresPointer, row.IsActive) = (Anchor.TopRight, new(0, -11, -9, 0), true, false);
        row.Children.Add(dot._hourglass);
        row.Children.Add(dot._ribbon);
        row.Children.Add(dot._counter);
        dot._animation = row.AddMotions(Pulse);
    });

    readonly Tag _counter = Spot(sides: 10), _ribbon = Spot(sides: 14);
    readonly Icon _hourglass = new("timer", 36);
    MotionPlayer _animation = null!;

    static Colour TimerColour => Theme.Violet;

    /// <summary>
    /// Null, for a value outside the enum, makes ShowCounterNotification hide the badge.
    /// </summary>
    static Colour? ColourOf(CounterAppearance appearance) => appearance switch
    {
        CounterAppearance.Plain => Theme.Health,
        CounterAppearance.NewItems => Theme.Mana,
        CounterAppearance.Actionable => Theme.Bands[0],
        _ => null,
    };

    static Tag Spot(float sides) => new("", Theme.Health) { Padding = new(sides, 0), Label = { Style = Style.Number.At(20) } };
}
