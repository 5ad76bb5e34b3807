using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Map;

/// <summary>A bobbing pin with a face in it. Its tip points at this element's middle.</summary>
public sealed class MapPin : Element
{
    const float PinWidth = 80, PinHeight = 100, Lift = 6;

    /// <summary>The room that it needs above its place, or below.</summary>
    public const float Reach = PinHeight + Lift;

    readonly Board _marker = new("marker") { Width = PinWidth, Height = PinHeight, Anchor = Anchor.Centre };

    public MapPin()
    {
        Anchor = Anchor.Centre;
        Children.Add(new Halo(Theme.Gold, 90).Pulsing());
        this.Put(_marker).Children.Add(Face);
        Add<Bobbing>();
    }

    public Picture Face { get; } = new() { Width = 62, Height = 62, Anchor = Anchor.Top, Margin = 9, IsRound = true, Fit = Fit.Cover };

    /// <summary>It points at its place from below, with the face still upright.</summary>
    public bool HangsDown
    {
        get;
        set => (field, _marker.Turn, Face.Turn) = (value, value ? 180 : 0, value ? 180 : 0);
    }

    /// <summary>What it covers of its holder, from the middle of that.</summary>
    public Box RoomAt(bool below) => Box.Around(Shift + new Vector2(0, below ? Reach / 2 : -Reach / 2), new(PinWidth, Reach));

    void Bob() => _marker.Shift = new(0, (HangsDown ? 1 : -1) * ((PinHeight / 2) + (Lift * Motions.Pulse())));

    sealed class Bobbing : Component
    {
        protected override void OnUpdate() => ((MapPin)Object).Bob();
    }
}
