/*
 * Holds the elements of a tooltip and four templates for them, one for each pairing of direction
 * and look. Creating from a template stores the direction and the canvas, styles the label, draws
 * the arrow and nests it with the bubble in a container. CreateTooltip then sets text and order on
 * what was stored here, and UpdatePosition shifts the container and the arrow.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

partial class InstructionTooltip
{
    const float ArrowWidth = 36, ArrowHeight = 20, WidestText = 480;

    /// <summary>How far the arrow reaches into the bubble, where it covers the bubble's edge.</summary>
    const float ArrowOverlap = 4;

    const string Appear = "TooltipAppear";

    public static readonly Template<InstructionTooltip>
        BasicUp = Template(TooltipDirection.Up, isTutorial: false),
        BasicDown = Template(TooltipDirection.Down, isTutorial: false),
        TutorialUp = Template(TooltipDirection.Up, isTutorial: true),
        TutorialDown = Template(TooltipDirection.Down, isTutorial: true);

    readonly Panel _visualContainer = new();
    readonly Panel _arrow = new() { Width = ArrowWidth, Height = ArrowHeight, Clips = true };
    Canvas _canvas = null!;

    public Label Label { get; } = new() { MaxWidth = WidestText };

    static Template<InstructionTooltip, Panel> Template(TooltipDirection direction, bool isTutorial) => new("Tooltip", (tooltip, root) =>
    {
        // A tooltip whose arrow points down lies above its target.
        bool isAbove = direction is TooltipDirection.Down;
        (tooltip._direction, tooltip._canvas) = (direction, root.Add<Canvas>(canvas => canvas.TakesInput = false));
        tooltip.Label.Style = isTutorial ? Style.Strong.At(24).In(Theme.Brown) : Style.Body;
        tooltip.DrawArrow(isAbove, isTutorial ? Theme.Parchment : Theme.Ink);

        // The margin on the arrow's side is 20 - 4 = 16, so the arrow, 20 high, reaches 4 into the
        // bubble.
        const float Room = ArrowHeight - ArrowOverlap;
        var bubble = new Board(isTutorial ? "parchment" : "tooltip")
        {
            Name = "Bubble",
            TakesPointer = isTutorial,
            Padding = isTutorial ? new(Theme.Far, 24) : new(Theme.Inner, Theme.Gap),
            Margin = isAbove ? new(0, 0, 0, Room) : new(0, Room, 0, 0),
            Children = { tooltip.Label },
        };
        // The motion runs on this inner panel because UpdatePosition keeps overwriting the Shift
        // of _visualContainer.
        var moving = tooltip._visualContainer.Put(new Panel { Children = { bubble, tooltip._arrow } });
        moving.AddMotions(Appear).WhenShown = Appear;
        root.Children.Add(tooltip._visualContainer);
    });

    /// <summary>The visible half of a square that stands on its corner, with a gold edge.</summary>
    void DrawArrow(bool pointsDown, Colour fill)
    {
        // Side is 18 * 1.41 = 25.38, which gives a diagonal of about 36, the arrow's width. The
        // square is centred on the foot, so half of it lies outside _arrow and is clipped away.
        const float Half = ArrowWidth / 2, Side = Half * 1.41f;
        float foot = pointsDown ? 0 : ArrowHeight, tip = pointsDown ? Half : ArrowHeight - Half;
        (_arrow.Name, _arrow.Anchor) = ("Arrow", pointsDown ? Anchor.Bottom : Anchor.Top);
        _arrow.Children.Add(new Panel { Colour = fill, Width = Side, Height = Side, Turn = 45, Shift = new(Half - (Side / 2), foot - (Side / 2)) });
        _arrow.Children.Add(new Stroke { Points = [new(0, foot), new(Half, tip), new(ArrowWidth, foot)], Thickness = 3, Colour = Theme.Gold });
    }
}
