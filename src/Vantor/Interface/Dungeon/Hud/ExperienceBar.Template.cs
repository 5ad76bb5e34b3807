/*
 * Lays out the experience bar with the star and level number at its left end, and holds the
 * elements that the other half of the class animates. The glow is on while experience runs up, the
 * sparks follow the swelling at a new level, and the blocker is active from the first level gained
 * until the last popup has closed.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

partial class ExperienceBar
{
    const float StarSize = 100;

    public static readonly Template<ExperienceBar, Panel> Template = new("Experience", (bar, root) =>
    {
        (root.Width, root.Height) = (330, 52);
        root.Children.Add(new Board("hud") { Anchor = Anchor.Fill, Padding = new(50, 0, 14, 0), Children = { bar._bar } });
        root.Children.Add(new Panel
        {
            Width = StarSize,
            Height = StarSize,
            Anchor = Anchor.Left,
            Margin = new(-46, -StarSize / 2, 0, -StarSize / 2),
            Children = { bar._gainGlow, bar._sparks, bar.Star, bar.LevelPlate() },
        });
        root.Add<TooltipTrigger>(tooltip => (tooltip.TextId, tooltip.WrapText) = ("TooltipXPBar", false));

        // A modal canvas of its own, at the order of dialogs, lets the blocker act beyond the
        // bounds of this small bar.
        bar._blocker.Add<Canvas>(canvas => (canvas.Order, canvas.IsModal) = (CanvasOrder.Dialogs, true));
        root.Children.Add(bar._blocker);
    });

    readonly ProgressBar _bar = new(Theme.Experience, height: 34) { Anchor = Anchor.AlongMiddle };
    readonly Label _levelText = new() { Name = "Level", Style = Style.Strong.At(29), Anchor = Anchor.Centre, Wraps = false };
    readonly Halo _gainGlow = new Halo(Theme.Experience, 190).Pulsing();
    readonly SparkBurst _sparks = new(Theme.Experience, reach: 190);

    /// <summary>Keeps the player from claiming more between one level-up popup and the next.</summary>
    readonly Panel _blocker = new() { Name = "Blocker", TakesPointer = true, IsActive = false };

    public Icon Star { get; } = new("experience", StarSize);

    /// <summary>
    /// A method and not a field, since a field initializer could not refer to _levelText.
    /// </summary>
    Board LevelPlate() =>
        new("dot") { Colour = Theme.Night, Width = 48, Height = 48, Anchor = Anchor.Centre, Margin = new(0, 8, 0, 0), Children = { _levelText } };
}
