namespace Vantor.Interface.Kit;

/// <summary>A soft round light behind something. It takes no room, however large it is.</summary>
public sealed class Halo : Board
{
    public Halo(Colour colour, float size) : base("glow") =>
        (Colour, Width, Height, Anchor, Margin, TakesPointer) = (colour, size, size, Anchor.Centre, -size / 2, false);

    /// <summary>Lets it swell and shrink for as long as it is shown.</summary>
    public Halo Pulsing()
    {
        Add<Breath>();
        return this;
    }

    sealed class Breath : Component
    {
        protected override void OnUpdate() => Object.Scale = new(1 + (0.08f * Motions.Pulse()));
    }
}
