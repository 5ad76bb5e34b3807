/*
 * Lays out the town's bar: a board, dividers, the highlight with its label, and a row of buttons.
 * The parts are fields, so that the rest of BottomBar can move the highlight and raise the buttons
 * after the template has placed them.
 */
using Vantor.Interface.Kit;
using static Vantor.Interface.Widgets.InstructionTarget;
using static Vantor.Interface.Widgets.InstructionTooltip;

namespace Vantor.Interface.Dungeon.Hud;

partial class BottomBar
{
    /// <summary>
    /// Four buttons make the bar 1120 wide. SetHighlightPositionByIndex steps by the same width, so
    /// index 2 shifts the highlight by 560.
    /// </summary>
    const float ButtonWidth = 280;

    /// <summary>Far enough for the raised button and its badge to be out of sight.</summary>
    const float HiddenDepth = 210;

    public static readonly Template<BottomBar, Panel> Template = new("Town bar", (bar, root) =>
    {
        (root.Width, root.Height, root.Anchor, root.Margin) = (bar._buttons.Length * ButtonWidth, 112, Anchor.Bottom, 14);
        (bar.Lift, bar.SelectionDurationSeconds) = (40, 0.2f);
        root.Children.Add(new Board("hud") { Anchor = Anchor.Fill });
        // Starts at 1, as dividers stand only between buttons: at 280, 560 and 840.
        for (int i = 1; i < bar._buttons.Length; i++)
            root.Children.Add(DividerAt(i * ButtonWidth));

        bar._highlight.Children.Add(bar._highlightText);
        root.Children.Add(bar._highlight);
        // Put runs once. Its row's Add is then called for each button.
        Array.ForEach(bar._buttons, root.Put(new Row { Anchor = Anchor.Fill }).Children.Add);

        Mark(bar.HeroButton.Face, InstructionTargetId.Inventory, TooltipDirection.Down);
        Mark(bar.HeroButton.Face, InstructionTargetId.PetAvailable, TooltipDirection.Down);
        Mark(bar.MasteryButton.Face, InstructionTargetId.MasteryMenu, TooltipDirection.Down);
        Mark(bar.QuestLogButton.Face, InstructionTargetId.QuestLog, TooltipDirection.Down);
    });

    /// <summary>In the order of <see cref="Selection"/>.</summary>
    readonly BottomBarButton[] _buttons =
        [new("Hero", "helmet", Key.H), new("Masteries", "book_lightning", Key.K), new("Quests", "quest", Key.J), new("City", "town", Key.T)];

    readonly Board _highlight = new("card_selected")
    {
        Name = "Highlight",
        Width = ButtonWidth + 4,
        Height = 140,
        Anchor = Anchor.BottomLeft,
        Margin = new(-2, 0, 0, -4),
    };

    /// <summary>
    /// SelectAsync writes the chosen tab's name here, since Raise fades out that button's own
    /// caption.
    /// </summary>
    readonly Label _highlightText = new() { Style = Style.Heading.At(28), Anchor = Anchor.Bottom, Margin = 22 };

    static Panel DividerAt(float x) => new() { Colour = Theme.Violet, Width = 2, Height = 76, Anchor = Anchor.Left, Margin = new(x - 1, 0) };
}
