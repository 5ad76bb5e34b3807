namespace Vantor.Gameplay.Avatars;

/// <summary>Floating words or a number, perhaps with an icon.</summary>
public sealed partial class FlyingTextEffect : FloatingEffect
{
    /// <summary>The canvas units in one unit of scatter: about a third of a digit.</summary>
    const float ScatterUnit = 9;

    /// <summary>Icons have their own colours. Fully tinted, a red heart beside a green number would be brown.</summary>
    const float IconTint = 0.15f;

    Label _label = null!;
    Picture _icon = null!;

    /// <param name="offsetDistance">How far it is scattered, in any direction. With 0 it keeps the offset of its last use.</param>
    public void Display(Vector3 worldPosition, string? sprite, Colour colour, string text, float offsetDistance)
    {
        if (offsetDistance > 0)
        {
            (float sin, float cos) = MathF.SinCos(Random.Shared.NextSingle() * MathF.Tau);
            Offset = new Vector2(cos, sin) * offsetDistance * ScatterUnit;
        }
        (_label.Text, _label.Colour, _label.IsActive) = (text, colour, text != "");
        (_icon.Image, _icon.IsActive) = (sprite, sprite != null);
        _icon.Colour = Colour.White.Mix(colour, IconTint);
        Play(worldPosition, delay: 0);
    }
}
