namespace Vantor.Notifications;

/// <summary>Keeps notifications out of the night: they may appear from 08:00 until just before 22:00.</summary>
public readonly record struct QuietHours(QuietHours.Mode HandlingMode, TimeSpan ExpediteMax = default, TimeSpan PostponeMax = default)
{
    static readonly TimeSpan WindowStart = TimeSpan.FromHours(8), WindowEnd = TimeSpan.FromHours(22);

    public QuietHours(Mode mode, int expediteHoursMax, int postponeHoursMax)
        : this(mode, TimeSpan.FromHours(expediteHoursMax), TimeSpan.FromHours(postponeHoursMax)) { }

    public enum Mode { AlwaysAllow, Nearest, PreferExpedite, PreferPostpone }

    public bool NeedsAdjusting(TimeSpan timeOfDay) => HandlingMode != Mode.AlwaysAllow && (timeOfDay < WindowStart || timeOfDay >= WindowEnd);

    /// <summary>Moves a local time to an edge of its night; false when that is farther than allowed. The evening's edge, 22:00, is final.</summary>
    public bool TryAdjust(DateTime fireDate, out DateTime adjustedTime)
    {
        adjustedTime = fireDate;
        if (!NeedsAdjusting(fireDate.TimeOfDay) || !Enum.IsDefined(HandlingMode))
            return true;

        DateTime eve = fireDate.TimeOfDay < WindowStart ? fireDate.Date.AddDays(-1) : fireDate.Date;
        DateTime evening = eve + WindowEnd, morning = eve.AddDays(1) + WindowStart;
        TimeSpan earlier = fireDate - evening, later = morning - fireDate;
        bool expedites = HandlingMode == Mode.PreferExpedite || (HandlingMode == Mode.Nearest && earlier < later);
        adjustedTime = expedites ? evening : morning;
        return expedites ? earlier <= ExpediteMax : later <= PostponeMax;
    }
}
