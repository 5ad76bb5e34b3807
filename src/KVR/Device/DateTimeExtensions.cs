namespace KVR;

/// <summary>Dates as counts since the beginning of 1970 in their own zone, cut off toward zero.</summary>
public static class DateTimeExtensions
{
    public static long ToMillis(this DateTime date) => (long)(date - DateTime.UnixEpoch).TotalMilliseconds;

    public static long ToEpoch(this DateTime date) => date.ToMillis() / 1000;

    public static DateTime FromEpoch(long timestamp) => DateTime.UnixEpoch.AddSeconds(timestamp);
}
