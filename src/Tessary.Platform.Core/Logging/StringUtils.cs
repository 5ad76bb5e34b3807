using System.Globalization;

namespace Tessary.Platform.Logging;

/// <summary>How the log fills its placeholders.</summary>
public static class StringUtils
{
    /// <summary>A text without arguments stays as it is, braces and all; so does one that its arguments don't fit.</summary>
    public static string Format(string text, params object?[]? arguments)
    {
        try
        {
            return arguments is { Length: > 0 } ? string.Format(CultureInfo.InvariantCulture, text, arguments) : text;
        }
        catch (FormatException)
        {
            return text;
        }
    }
}
