namespace Vantor.Interface.Widgets;

/// <summary>Colours as the six digits that tags in texts take.</summary>
public static class UiExtensions
{
    public static string ToHexString(this Colour colour) => Convert.ToHexString([colour.Red, colour.Green, colour.Blue]);

    /// <summary>Takes red, green and blue from the first six digits and keeps the alpha.</summary>
    public static Colour FromHexString(this Colour colour, string digits)
    {
        if (digits.Length < 6)
            throw new FormatException($"'{digits}' is too short for a colour.");
        byte[] channels = Convert.FromHexString(digits.AsSpan(0, 6));
        return new(channels[0], channels[1], channels[2], colour.Alpha);
    }
}
