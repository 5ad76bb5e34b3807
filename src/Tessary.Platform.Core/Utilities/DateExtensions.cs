using System.Globalization;

namespace Tessary.Platform.Utilities;

/// <summary>Dates as the services write them: in universal time, to the second.</summary>
public static class DateExtensions
{
    public static string ToISO8601String(this DateTime date) =>
        date.ToUniversalTime().ToString(PlatformConstants.ISODateFormat, CultureInfo.InvariantCulture);

    public static string ToISO8601String(this DateTimeOffset date) => date.UtcDateTime.ToISO8601String();
}
