namespace Vantor.Interface.Kit;

/// <summary>A counter or timer: an icon that stands out of a small plate, and a number.</summary>
public sealed class Pill : Board
{
    double _shown;

    public Pill(string icon, float width = 150) : base("hud")
    {
        (MinWidth, Height, Margin) = (width, 52, new(Theme.Gap, 0, 0, 0));
        Icon = this.Put(new Icon(icon, 58) { Anchor = Anchor.Left, Margin = new(-19, 0, 0, 0) });
        Children.Add(Label);
    }

    public Icon Icon { get; }
    public Label Label { get; } = new() { Style = Style.Strong.At(25), Anchor = Anchor.Right, Margin = new(48, 0, 22, 0), Wraps = false };

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>The first amount is shown at once; to later ones it counts.</summary>
    public int? Amount
    {
        get;
        set
        {
            if (value == field)
                return;
            Count(_shown, value ?? 0, field is null ? 0 : Theme.Count, number => Text = $"{Math.Round(_shown = number)}").Drop();
            field = value;
        }
    }
}
