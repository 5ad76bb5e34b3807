/*
 * Draws a clickable card whose look comes from two sides: Configure sets what it offers, and Paint
 * answers to the pointer. The constructor builds the fixed parts once, so the same card can be
 * configured again for another blessing. Paint moves the card and Floating moves the picture
 * inside it, so neither overwrites the other's Shift.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>One of an altar's two cards. Its picture floats in a light of the blessing's colour.</summary>
public sealed class AltarBlessing : Control
{
    const float FloatHeight = 10, FloatSeconds = 2.4f;

    readonly Panel _ground = new() { Anchor = Anchor.Fill, Margin = 8 };
    readonly Halo _light = new Halo(Colour.White, 440).Pulsing();
    readonly Icon _image = new(null, 390) { Anchor = Anchor.Centre };
    readonly Label _label = new() { Style = Style.Number.At(34), TextAlign = Align.Centre, Wraps = false, Shrinks = true };

    public AltarBlessing(string name, Key key)
    {
        (Name, Key, Width, Height, Colour, Sound) = (name, key, 460, 560, Colour.Clear, "ItemSelected");
        (_label.Anchor, _label.Margin) = (Anchor.AlongBottom, new(Theme.Far, 0, Theme.Far, 56));
        Children.Add(_ground);
        // Takes 460 of the card's 560 units, which leaves 100 at the foot for the label.
        Children.Add(new Panel { Anchor = Anchor.AlongTop, Height = 460, Children = { _light, _image } });
        Children.Add(new Board("frame") { Anchor = Anchor.Fill });
        Children.Add(_label);
        Children.Add(new KeyCap(key) { Anchor = Anchor.Bottom, Margin = new(0, 0, 0, -10) });
        _image.Add<Floating>();
    }

    public void Configure(string sprite, string label, (Colour Background, Colour Gradient) colors)
    {
        _image.Show(sprite);
        _label.Text = label;
        (_ground.Colour, _ground.LowerColour) = (colors.Background, colors.Background.Mix(colors.Gradient, 0.62f));
        // Sets only the colour. The light's opacity belongs to Paint, which changes it with the
        // pointer.
        _light.Colour = colors.Gradient;
    }

    protected override void Paint(Look look)
    {
        // A pressed card stays lit but loses the lift of the hover, so it sinks back under the
        // pointer.
        bool isLit = look is Look.Hover or Look.Pressed;
        Shift = look is Look.Hover ? new(0, -Theme.Near) : Vector2.Zero;
        (_light.Opacity, _label.Colour) = isLit ? (1, Theme.Gold) : (0.55f, Theme.Parchment);
        _image.ScaleTo(isLit ? 1.06f : 1, Theme.Pop).Drop();
    }

    sealed class Floating : Component
    {
        /// <summary>
        /// Object must be an Element, or the cast throws. Each update sets the shift afresh, so any
        /// other shift given to the picture is lost.
        /// </summary>
        protected override void OnUpdate() => ((Element)Object).Shift = new(0, -FloatHeight * Motions.Pulse(FloatSeconds));
    }
}
