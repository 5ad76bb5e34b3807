namespace Tessary.Platform.Metagame.Utils;

/// <summary>Dates as numbers.</summary>
public static class DateTimeExtensions
{
    /// <summary>Milliseconds since the beginning of 1970, by the clock's reading and whatever its time zone.</summary>
    public static double Timestamp(this DateTime date) => (date - DateTime.UnixEpoch).TotalMilliseconds;
}
