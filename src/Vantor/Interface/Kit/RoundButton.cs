namespace Vantor.Interface.Kit;

/// <summary>A button for what the hero does, with its key on top. It glows when it is ready and lies in shade while it must wait.</summary>
public sealed class RoundButton : Control
{
    readonly Halo _halo;
    readonly Picture _disc = new() { Anchor = Anchor.Fill, TakesPointer = false };

    public RoundButton(string icon, Key key, float size = 108)
    {
        (Name, Key, Width, Height, Colour, Repeats) = (icon, key, size, size, Colour.Clear, Repeats.Anticipated);
        bool isSpell = icon.Contains("spell_", StringComparison.Ordinal);   // these are round themselves
        _halo = this.Put(new Halo(Theme.Gold, 1.9f * size) { IsActive = false }.Pulsing());
        Icon = _disc.Put(new Icon(icon, MathF.Round(size * (isSpell ? 0.85f : 0.6f))) { Anchor = Anchor.Centre });
        Shade = _disc.Put(new Bar { Shape = BarShape.RoundBackwards, Colour = Theme.Ink.WithAlpha(0.66f), Value = 0 });
        (Shade.Anchor, Shade.Margin) = (Anchor.Fill, 0.09f * size);
        Label = _disc.Put(new Label { Style = Style.Number.At(MathF.Round(0.3f * size)), Anchor = Anchor.Centre });
        Children.Add(_disc);
        Corner = this.Put(new Label { Style = Style.Number, Anchor = Anchor.BottomRight, Margin = new(0, 0, 0.1f * size, 0) });
        Children.Add(new KeyCap(key) { Anchor = Anchor.Top, Margin = new(0, -17, 0, 0) });
    }

    public Icon Icon { get; }

    /// <summary>Its value is the share of the time that is still to wait.</summary>
    public Bar Shade { get; }

    /// <summary>In its middle, for the seconds that are left.</summary>
    public Label Label { get; }

    /// <summary>At its lower right, for a cost.</summary>
    public Label Corner { get; }

    public bool IsReady
    {
        get => _halo.IsActive;
        set => _halo.IsActive = value;
    }

    public Colour GlowColour
    {
        get => _halo.Colour;
        set => _halo.Colour = value;
    }

    protected override Element Shaken => _disc;

    protected override void Paint(Look look)
    {
        _disc.Image = PanelOf("round", look is Look.Selected ? Look.Hover : look);
        Icon.Shift = SinkOf(look) / 2;
        Icon.Colour = look is Look.Disabled ? Theme.Dimmed : Colour.White;
    }
}
