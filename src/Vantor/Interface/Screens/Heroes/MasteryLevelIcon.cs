using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>The dot of one level on the bar of its mastery: gold once it is learned, pale while its book waits, dark without one.</summary>
public sealed class MasteryLevelIcon : Board
{
    readonly Board _core = new("dot") { Anchor = Anchor.Fill };

    public MasteryLevelIcon() : base("dot")
    {
        (Width, Height, Padding) = (30, 30, 3);
        Children.Add(_core);
    }

    public void Show(bool isUnlocked, bool isDiscovered) =>
        (Colour, _core.Colour) = isUnlocked ? (Theme.Brown, Theme.Gold) : isDiscovered ? (Theme.Ink, Theme.Muted) : (Theme.Dimmed, Theme.Ink);
}
