namespace Engine;

/// <summary>
/// Reads the tags in a text. <c>&lt;color=#ffd300&gt;</c> or <c>&lt;color=red&gt;</c> holds until <c>&lt;/color&gt;</c>.
/// <c>&lt;sprite name="Coin"&gt;</c> is an image, which <c>color=…</c> tints, or <c>tint=1</c> with the colour around it.
/// Quotes and a closing slash may be left out. What is no tag is text.
/// </summary>
public static class RichText
{
    public static List<TextSpan> Parse(string text)
    {
        List<TextSpan> spans = [];
        Stack<Colour?> colours = new([null]);
        int start = 0;
        for (int open = text.IndexOf('<'); open >= 0; open = text.IndexOf('<', open + 1))
        {
            int close = text.IndexOf('>', open);
            Colour? before = colours.Peek();
            if (close < 0 || !TryApply(text[(open + 1)..close], colours, out TextSpan? sprite))
                continue;
            if (open > start)
                spans.Add(new(text[start..open], before));
            if (sprite.HasValue)
                spans.Add(sprite.Value);
            (start, open) = (close + 1, close);
        }
        if (start < text.Length)
            spans.Add(new(text[start..], colours.Peek()));
        return spans;
    }

    /// <summary>All that is left without the tags; a sprite counts as one.</summary>
    public static int CountLetters(string text) => Parse(text).Sum(span => span.Letters);

    public static string Sprite(string name) => $"<sprite name=\"{name}\">";

    public static string Coloured(string text, Colour colour) => $"<color={colour}>{text}</color>";

    static bool TryApply(string tag, Stack<Colour?> colours, out TextSpan? sprite)
    {
        sprite = null;
        switch (tag.TrimEnd('/').Replace("\"", "").Split([' ', '='], StringSplitOptions.RemoveEmptyEntries))
        {
            case ["/color"]:
                if (colours.Count > 1)
                    colours.Pop();
                return true;
            case ["color", var name] when Shade(name) is { } colour:
                colours.Push(colour);
                return true;
            case ["sprite", "name", var name, .. var options]:
                sprite = new(name, TintOf(options, colours.Peek()), IsSprite: true);
                return true;
            default:
                return false;
        }
    }

    static Colour? TintOf(string[] options, Colour? around) => options switch
    {
        ["tint", "1", ..] => around,
        ["color", var name, ..] => Shade(name) ?? Colour.White,
        _ => Colour.White,
    };

    // Pure red and green can hardly be read on dark panels, so in a text these names stand for lighter shades.
    static Colour? Shade(string name) => name switch
    {
        "red" => Colour.FromRgb(0xff7a7a),
        "green" => Colour.FromRgb(0x7ce38b),
        _ => Colour.TryParse(name, out Colour colour) ? colour : null,
    };
}
