namespace Tessary.Services.DateTime.Clock;

/// <summary>A source of the true time.</summary>
public interface ISafeDateTimeClock
{
    event Action<SafeDateTimeClockSyncData>? OnFinishSync;

    /// <summary>Whether a time has arrived since the last <see cref="Sync"/>.</summary>
    bool IsReady();

    void Sync();

    System.DateTime GetServerTime();
}
