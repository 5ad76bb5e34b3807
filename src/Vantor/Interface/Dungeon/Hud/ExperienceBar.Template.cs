using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

partial class ExperienceBar
{
    public static readonly Template<ExperienceBar, Panel> Template = new("Experience", (bar, root) =>
    {
        (root.Width, root.Height) = (330, 52);
        root.Children.Add(new Board("hud") { Anchor = Anchor.Fill, Padding = new(42, 0, 14, 0), Children = { bar._bar } });
        root.Children.Add(new Panel
        {
            Width = 84,
            Height = 84,
            Anchor = Anchor.Left,
            Margin = new(-38, -4, 0, 0),
            Children = { bar._gainGlow, bar._sparks, bar.Star, bar._levelText },
        });
        root.Add<TooltipTrigger>(tooltip => (tooltip.TextId, tooltip.WrapText) = ("TooltipXPBar", false));

        bar._blocker.Add<Canvas>(canvas => (canvas.Order, canvas.IsModal) = (CanvasOrder.Dialogs, true));
        root.Children.Add(bar._blocker);
    });

    readonly ProgressBar _bar = new(Theme.Experience, height: 34) { Anchor = Anchor.AlongMiddle };
    readonly Label _levelText = new() { Name = "Level", Style = Style.Number.At(25), Anchor = Anchor.Centre, Margin = new(0, 8, 0, 0) };
    readonly Halo _gainGlow = new Halo(Theme.Experience, 190).Pulsing();
    readonly SparkBurst _sparks = new(Theme.Experience, reach: 190);

    /// <summary>Keeps the player from claiming more between one level-up popup and the next.</summary>
    readonly Panel _blocker = new() { Name = "Blocker", TakesPointer = true, IsActive = false };

    public Icon Star { get; } = new("experience", 84);
}
