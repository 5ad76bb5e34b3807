namespace Vantor.Interface.Kit;

/// <summary>A bar in its track, with room for a few words on it.</summary>
public sealed class ProgressBar : Board
{
    /// <summary>Without a width it is as wide as its column.</summary>
    public ProgressBar(Colour colour, float height = 40) : base("bar_track")
    {
        (Height, Padding, TakesPointer) = (height, 4, false);
        Fill = this.Put(new Bar { Image = "panels/bar_fill", Colour = colour, Anchor = Anchor.Fill, Value = 0 });
        float letters = Math.Clamp(MathF.Round(0.7f * height), 18, 27);
        Label = this.Put(new Label { Style = Style.Number.At(letters), Anchor = Anchor.Centre, Wraps = false });
    }

    /// <summary>For screens that move the bar themselves.</summary>
    public Bar Fill { get; }

    public Label Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>From 0 to 1. The first value is shown at once; to later ones it runs.</summary>
    public float? Value
    {
        get;
        set
        {
            if (value == field)
                return;
            Count(Fill.Value, value ?? 0, field is null ? 0 : Theme.Count, share => Fill.Value = (float)share).Drop();
            field = value;
        }
    }
}
