/*
 * Forwards to the KVR class, so both round alike; System.DateTime is spelled out because DateTime
 * here names the enclosing namespace.
 */
namespace Tessary.Services.DateTime;

/// <summary>The platform's name for <see cref="KVR.DateTimeExtensions"/>.</summary>
public static class DateTimeExtensions
{
    public static long ToMillis(this System.DateTime date) => KVR.DateTimeExtensions.ToMillis(date);

    public static long ToEpoch(this System.DateTime date) => KVR.DateTimeExtensions.ToEpoch(date);

    public static System.DateTime FromEpoch(long timestamp) => KVR.DateTimeExtensions.FromEpoch(timestamp);
}
