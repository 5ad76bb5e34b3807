using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>A gold edge with a light inside it, which swells and fades on whatever asks to be clicked next.</summary>
sealed class Beacon : Element
{
    public Beacon()
    {
        (Anchor, IgnoresPointer) = (Anchor.Fill, true);
        Children.Add(new Board("glow") { Anchor = Anchor.Fill, Colour = Theme.Gold.WithAlpha(0.3f) });
        Children.Add(new Board("frame") { Anchor = Anchor.Fill, Margin = -3 });
        Add<Breath>();
    }

    sealed class Breath : Component
    {
        protected override void OnUpdate() => ((Element)Object).Opacity = float.Lerp(0.15f, 1, Motions.Pulse());
    }
}
