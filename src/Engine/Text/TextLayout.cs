namespace Engine;

/// <summary>Rich text set in lines. They break only at spaces, so that a number keeps its sprite and a word its full stop.</summary>
public sealed class TextLayout
{
    /// <summary>The width and height of a sprite, as a multiple of the letters' size.</summary>
    public const float SpriteSize = 1.35f;

    /// <summary>Layout adds and subtracts margins, after which a text must still fit into the width that it asked for.</summary>
    const float Slack = 0.02f;

    readonly List<TextPiece> _pieces = [];

    public TextLayout(string text, Font font, float size, float room, Align align, float? lineHeight = null, bool wraps = true)
    {
        (Font, LetterSize, LineHeight) = (font, size, size * (lineHeight ?? font.LineHeight));
        float height = SetInLines(Words(text), wraps ? room + Slack : float.PositiveInfinity);
        float width = 0;
        foreach (TextPiece piece in _pieces)
            width = MathF.Max(width, piece.Corner.X + piece.Width);
        Size = new(width, height);
        AlignLines(float.IsFinite(room) ? room : width, Anchor.Lead(align));
    }

    public Font Font { get; }
    public float LetterSize { get; }
    public float LineHeight { get; }
    public Vector2 Size { get; }
    public IReadOnlyList<TextPiece> Pieces => _pieces;

    /// <summary>From the top of a line down to the foot of its letters, such that capitals and sprites share its middle.</summary>
    public float Baseline => (LineHeight / 2) + (Font.Capitals * LetterSize / 2);

    internal bool FitsInto(Vector2 room) => Vector2.LessThanOrEqualAll(Size, room + new Vector2(Slack));

    /// <summary>Splits the text into words, single spaces, line ends and sprites.</summary>
    static IEnumerable<TextSpan> Words(string text)
    {
        foreach (TextSpan span in RichText.Parse(text))
        {
            for (int start = 0, length; start < span.Text.Length; start += length)
            {
                int gap = span.IsSprite ? -1 : span.Text.AsSpan(start).IndexOfAny(" \n\r");
                length = gap < 0 ? span.Text.Length - start : Math.Max(gap, 1);
                yield return span with { Text = span.Text.Substring(start, length) };
            }
        }
    }

    /// <summary>Returns the height of all lines. A line end with nothing after it adds none.</summary>
    float SetInLines(IEnumerable<TextSpan> words, float room)
    {
        Vector2 pen = Vector2.Zero;
        int letters = 0, wordStart = 0;
        foreach (TextSpan word in words)
        {
            float width = LetterSize * (word.IsSprite ? SpriteSize : Font.Measure(word.Text));
            if (word.Text is " " or "\n" or "\r")
            {
                pen = word.Text switch { " " => pen with { X = pen.X + width }, "\n" => new(0, pen.Y + LineHeight), _ => pen };
                wordStart = _pieces.Count;
            }
            else
            {
                _pieces.Add(new(word, pen, width, letters));
                pen.X += width;
                if (pen.X > room && _pieces[wordStart].Corner.X > 0)
                    pen += Move(wordStart.._pieces.Count, new(-_pieces[wordStart].Corner.X, LineHeight));
            }
            letters += word.Letters;
        }
        return LineHeight + (_pieces.Count > 0 ? _pieces[^1].Corner.Y : 0);
    }

    void AlignLines(float room, float lead)
    {
        for (int first = 0, last = 0; lead > 0 && last < _pieces.Count; last++)
        {
            TextPiece end = _pieces[last];
            if (last + 1 < _pieces.Count && _pieces[last + 1].Corner.Y == end.Corner.Y)
                continue;
            Move(first..(last + 1), new((room - end.Corner.X - end.Width) * lead, 0));
            first = last + 1;
        }
    }

    Vector2 Move(Range pieces, Vector2 way)
    {
        for (int i = pieces.Start.Value; i < pieces.End.Value; i++)
            _pieces[i] = _pieces[i] with { Corner = _pieces[i].Corner + way };
        return way;
    }
}
