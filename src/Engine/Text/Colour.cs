using System.Globalization;

namespace Engine;

/// <summary>A colour with its opacity, a byte for each channel.</summary>
public readonly record struct Colour(byte Red, byte Green, byte Blue, byte Alpha = 255)
{
    public static Colour White => FromRgb(0xffffff);
    public static Colour Black => FromRgb(0);
    public static Colour Clear => default;

    /// <summary>From a number such as 0xffd166.</summary>
    public static Colour FromRgb(int rgb) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb);

    /// <summary>From channels between 0 and 1.</summary>
    public static Colour FromShares(float red, float green, float blue, float alpha = 1) =>
        new(ToByte(red), ToByte(green), ToByte(blue), ToByte(alpha));

    /// <summary>The reverse of <see cref="ToShares"/>.</summary>
    public static Colour FromShares(Vector4 shares) => FromShares(shares.X, shares.Y, shares.Z, shares.W);

    /// <summary>Takes three, six or eight hexadecimal digits, with or without "#", or one of a few English names.</summary>
    public static Colour Parse(string text) => TryParse(text, out Colour colour) ? colour : throw new FormatException($"'{text}' is not a colour.");

    public static bool TryParse(string text, out Colour colour)
    {
        Colour? found = ByName(text) ?? ByDigits(text.AsSpan().TrimStart('#'));
        colour = found ?? Clear;
        return found.HasValue;
    }

    /// <summary>Red, green, blue and alpha between 0 and 1.</summary>
    public Vector4 ToShares() => new Vector4(Red, Green, Blue, Alpha) / 255;

    /// <summary>Goes from this colour at a share of 0 to the other at 1.</summary>
    public Colour Mix(Colour other, float share) => FromShares(Vector4.Lerp(ToShares(), other.ToShares(), share));

    public Colour WithAlpha(float alpha) => this with { Alpha = ToByte(alpha) };

    /// <summary>In the form that colour tags take.</summary>
    public override string ToString() => "#" + Convert.ToHexStringLower([Red, Green, Blue, Alpha]);

    static byte ToByte(float share) => (byte)MathF.Round(255 * Math.Clamp(share, 0, 1));

    static Colour? ByName(string name) => name.ToLowerInvariant() switch
    {
        "white" => White,
        "black" => Black,
        "grey" => FromRgb(0x808080),
        "red" => FromRgb(0xff0000),
        "orange" => FromRgb(0xffa500),
        "yellow" => FromRgb(0xffff00),
        "green" => FromRgb(0x008000),
        "blue" => FromRgb(0x0000ff),
        "purple" => FromRgb(0x800080),
        _ => null,
    };

    static Colour? ByDigits(ReadOnlySpan<char> digits)
    {
        if (!int.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out int number))
            return null;
        return digits.Length switch
        {
            3 => FromRgb(0x11 * (((number & 0xf00) << 8) | ((number & 0xf0) << 4) | (number & 0xf))),
            6 => FromRgb(number),
            8 => FromRgb(number >> 8) with { Alpha = (byte)number },
            _ => null,
        };
    }
}
