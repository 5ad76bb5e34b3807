namespace Vantor.Interface.Kit;

/// <summary>A raised button with words, and perhaps an icon before and a price after them. A double click presses it once.</summary>
public class PushButton : Control
{
    /// <summary>The dark edge below its face.</summary>
    const float Lip = 6;

    readonly Row _face = new() { Anchor = Anchor.Centre, Margin = new(0, 0, 0, Lip), Spacing = 10 };
    readonly Label _price = new() { Style = Style.Strong.At(26), IsActive = false };

    public PushButton(string text, Tone tone = Tone.Violet, string? icon = null)
    {
        (Name, Tone, Height, Padding) = (text, tone, 72, new(Theme.Far, 0));
        Repeats = Repeats.Ignored;
        Icon = _face.Put(new Icon(icon, 36));
        Label = _face.Put(new Label { Style = Style.Button, Wraps = false, Shrinks = true });
        _face.Children.Add(_price);
        Children.Add(_face);
        Text = text;
    }

    public Icon Icon { get; }
    public Label Label { get; }

    public Tone Tone
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    public string Text
    {
        get => Label.Text;
        set => Label.ShowText(value);
    }

    /// <summary>Stands after the words, in the face for numbers: see <see cref="Numbers.Price"/>.</summary>
    public string Price
    {
        get => _price.Text;
        set => _price.ShowText(value);
    }

    protected override Element Shaken => _face;

    protected override void Paint(Look look)
    {
        Image = PanelOf($"button_{Tone}", look is Look.Selected ? Look.Hover : look);
        _face.Shift = SinkOf(look);
        Icon.Colour = look is Look.Disabled ? Theme.Muted.WithAlpha(0.5f) : Colour.White;
        (Colour letters, Colour shadow) = (look, Tone) switch
        {
            (Look.Disabled, _) => (Theme.Faint, Style.Button.Shadow),
            (_, Tone.Gold) => (Theme.Brown, Colour.Clear),
            _ => (Theme.Parchment, Style.Button.Shadow),
        };
        Label.Style = Label.Style with { Colour = letters, Shadow = shadow };
        _price.Style = _price.Style with { Colour = letters, Shadow = shadow };
    }
}
