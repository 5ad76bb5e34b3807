namespace Engine;

/// <summary>Shows <see cref="RichText"/>, in as many lines as its room asks for.</summary>
public class Label : Element
{
    /// <summary>The share of its size below which text that <see cref="Shrinks"/> would be too hard to read.</summary>
    const float SmallestShare = 0.6f;

    TextLayout? _layout;
    Vector2 _laidOutIn;

    public Label() { }

    public Label(string text, TextStyle style) => (Text, Style) = (text, style);

    public string Text { get; set => Reword(ref field, value); } = "";

    public TextStyle Style
    {
        get;
        set
        {
            if (value.In(field.Colour) == field)
                field = value;
            else
                Reword(ref field, value);
        }
    } = new(30, Colour.White);

    /// <summary>The colour of its <see cref="Style"/>.</summary>
    public Colour Colour
    {
        get => Style.Colour;
        set => Style = Style.In(value);
    }

    public Align TextAlign { get; set => Reword(ref field, value); } = Align.Start;

    /// <summary>False breaks lines only where the text itself does.</summary>
    public bool Wraps { get; set => Reword(ref field, value); } = true;

    /// <summary>Makes the letters smaller when the text would not fit into its room.</summary>
    public bool Shrinks { get; set => Reword(ref field, value); }

    /// <summary>How many letters, spaces and sprites are drawn; null is all. Lines break as for the whole text.</summary>
    public int? ShownLetters { get; set; }

    public Font Typeface => Font.Of(Game.Assets, Style.Font ?? Game.Font);

    /// <summary>The words as they stand inside the padding.</summary>
    public TextLayout Layout => LayOut(Size - Padding.Sum);

    private protected override Vector2 MeasureContent(Vector2 room) => LayOut(room).Size;

    TextLayout LayOut(Vector2 room)
    {
        if (_layout is not null && (room == _laidOutIn || (!Shrinks && room.X == _laidOutIn.X)))
            return _layout;

        _laidOutIn = room;
        float size = Style.Size;
        do
        {
            _layout = new(Text, Typeface, size--, room.X, TextAlign, Style.LineHeight, Wraps);
        }
        while (Shrinks && size >= Style.Size * SmallestShare && !_layout.FitsInto(room));
        return _layout;
    }

    void Reword<T>(ref T held, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(held, value))
            _layout = null;
        Change(ref held, value);
    }
}
