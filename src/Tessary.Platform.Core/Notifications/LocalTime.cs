namespace Tessary.Platform.Notifications;

/// <summary>Fire times are readings of the player's clock, unless they say that they are universal.</summary>
public static class LocalTime
{
    /// <summary>Has an answer for every time, also one in the hour that spring skips or at the very ends of the calendar.</summary>
    public static DateTimeOffset InstantOf(this TimeProvider clock, DateTime time)
    {
        TimeSpan offset = time.Kind == DateTimeKind.Utc ? TimeSpan.Zero : clock.LocalTimeZone.GetUtcOffset(new DateTime(time.Ticks));
        return new(Math.Clamp(time.Ticks - offset.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), TimeSpan.Zero);
    }
}
