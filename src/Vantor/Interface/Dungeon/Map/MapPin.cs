using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Map;

/// <summary>A bobbing pin with a face in it. Its tip points at this element's middle.</summary>
public sealed class MapPin : Element
{
    const float PinHeight = 100, Lift = 6;

    public MapPin()
    {
        Anchor = Anchor.Centre;
        Children.Add(new Halo(Theme.Gold, 90).Pulsing());
        this.Put(new Board("marker") { Width = 80, Height = PinHeight, Anchor = Anchor.Centre, Children = { Face } }).Add<Bobbing>();
    }

    public Picture Face { get; } = new() { Width = 62, Height = 62, Anchor = Anchor.Top, Margin = 9, IsRound = true, Fit = Fit.Cover };

    sealed class Bobbing : Component
    {
        protected override void OnUpdate() => ((Element)Object).Shift = new(0, (-PinHeight / 2) - (Lift * Motions.Pulse()));
    }
}
