/*
 * Converts fixed-point numbers to and from text. Parse and ToString(int) work on the raw integer
 * alone, without floating point or culture, while the overload with a format goes through decimal
 * and follows the given culture. Parse ignores what follows the number, so it also accepts the
 * fp32 ending that ToString() adds.
 */
using System.Globalization;

namespace CorvaneCore.FixedPoint;

partial struct Fp32
{
    /// <summary>
    /// Also the bit mask in ToString(int), so it must be one less than a power of two.
    /// </summary>
    const int MostDecimalsWritten = 7;
    /// <summary>
    /// PowersOfTen needs an entry for this many digits; further ones are ignored.
    /// </summary>
    const int MostDecimalsRead = 8;

    static ReadOnlySpan<uint> PowersOfTen => [1, 10, 100, 1_000, 10_000, 100_000, 1_000_000, 10_000_000, 100_000_000];

    public static explicit operator Fp32(string text) => Parse(text);
    public static explicit operator string(Fp32 value) => value.ToString(MostDecimalsWritten);

    public static Fp32 FromString(string text) => Parse(text);

    /// <summary>Reads a sign, digits, and a fraction after a point or comma. Whatever follows is ignored; only a blank text fails.</summary>
    public static Fp32 Parse(string text)
    {
        // Indexing the first character is what fails on a blank text. A lone sign passes and gives
        // zero.
        ReadOnlySpan<char> rest = text.TrimStart();
        bool isNegative = rest[0] == '-';
        if (rest[0] is '+' or '-')
            rest = rest[1..];

        ReadOnlySpan<char> wholeDigits = LeadingDigits(rest);
        int whole = 0;
        foreach (char digit in wholeDigits)
        {
            // Checked after each digit, so the value stays below 327,680 and can't overflow,
            // however long the text.
            whole = whole * 10 + (digit - '0');
            if (whole > MaxWhole)
                return isNegative ? MinValue : MaxValue;
        }

        // For 1.5 this is 65,536 + 32,768 = 98,304. The sign comes last, so that -1.5 is the exact
        // opposite.
        int raw = (whole << FractionalBits) + (rest[wholeDigits.Length..] is ['.' or ',', .. var fraction] ? ParseFraction(fraction) : 0);
        return new(isNegative ? -raw : raw);
    }

    public override string ToString() => ToString(MostDecimalsWritten) + "fp32";

    /// <summary>Cuts the fraction off after 0 to 7 decimals.</summary>
    public string ToString(int decimals)
    {
        decimals &= MostDecimalsWritten;
        // Sign and magnitude are written apart; otherwise -0.5 would lose its sign, as its whole
        // part is 0.
        uint magnitude = Magnitude(RawValue);
        string whole = $"{(RawValue < 0 ? "-" : "")}{magnitude >> FractionalBits}";
        // A raw fraction of 3,277 with two decimals gives 327,700 >> 16 = 5, padded to 05. Seven
        // decimals need more than 32 bits.
        ulong fraction = (ulong)(magnitude & FractionalMask) * PowersOfTen[decimals] >> FractionalBits;
        return decimals == 0 ? whole : $"{whole}.{fraction.ToString(CultureInfo.InvariantCulture).PadLeft(decimals, '0')}";
    }

    /// <summary>For players: without a format, a whole number has no decimals and any other has one.</summary>
    public string ToString(string? format, IFormatProvider? formatProvider)
    {
        if (string.IsNullOrEmpty(format))
            format = (RawValue & FractionalMask) == 0 ? "f0" : "f1";
        return ToDecimal().ToString(format, formatProvider);
    }

    static int ParseFraction(ReadOnlySpan<char> text)
    {
        // Cutting to eight characters first keeps the number within a uint.
        ReadOnlySpan<char> digits = LeadingDigits(text[..int.Min(text.Length, MostDecimalsRead)]);
        return digits.IsEmpty ? 0 : Divide(uint.Parse(digits, CultureInfo.InvariantCulture), PowersOfTen[digits.Length]);
    }

    static ReadOnlySpan<char> LeadingDigits(ReadOnlySpan<char> text) =>
        text.IndexOfAnyExceptInRange('0', '9') is >= 0 and var end ? text[..end] : text;
}
