namespace Engine;

/// <summary>A holder for other elements. With a colour it is a plain rectangle.</summary>
public sealed class Panel : Element
{
    public Colour Colour { get; set; }

    /// <summary>The colour that it passes into towards its lower edge.</summary>
    public Colour? LowerColour { get; set; }
}
