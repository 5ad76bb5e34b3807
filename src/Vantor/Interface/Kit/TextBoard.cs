namespace Vantor.Interface.Kit;

/// <summary>A panel that is as wide as the one line of text in its middle.</summary>
public abstract class TextBoard : Board
{
    protected TextBoard(string panel, string text, TextStyle style, float height, float sides) : base(panel)
    {
        (Height, MinWidth, Padding, TakesPointer) = (height, height, new(sides, 0), false);
        Label = this.Put(new Label(text, style) { Anchor = Anchor.Centre, Wraps = false });
    }

    public Label Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}
