namespace Engine;

/// <summary>
/// A box in one colour, without light, shadow or fog: a cube of one metre around its object, which turns and scales with it.
/// With a scale of 0 along one axis it is a rectangle.
/// </summary>
public sealed class BoxView : Component
{
    /// <summary>An alpha below 255 lets what is behind it show through.</summary>
    public Colour Colour { get; set; } = Colour.White;
}
