namespace Vantor.Interface.Kit;

/// <summary>An icon with words or a number beside it: a reward, a value of the hero, an effect of an item.</summary>
public sealed class IconLabel : Row
{
    /// <param name="style">Null is <see cref="Style.Strong"/>.</param>
    public IconLabel(string? icon, string text = "", float iconSize = 40, TextStyle? style = null)
    {
        Spacing = Theme.Near;
        Icon = this.Put(new Icon(icon, iconSize));
        Label = this.Put(new Label(text, style ?? Style.Strong));
    }

    public Icon Icon { get; }
    public Label Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}
