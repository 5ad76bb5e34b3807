/*
 * Sync passes an NtpQueries result on through OnFinishSync. Only a socket error in the exchange is
 * reported as a failure; a missing server, a failed lookup or an unusable reply raises no event
 * and leaves IsReady false.
 */
using KVR.Clocks;

namespace Tessary.Services.DateTime.Clock;

/// <summary>The time of a public time server. It reports on the pool.</summary>
public sealed class NtpClock : ISafeDateTimeClock
{
    const string DefaultErrorMessage = "[SafeDateTime] NtpClock - error while getting remote clock:";

    readonly NtpQueries _queries = new();
    volatile bool _ready;
    System.DateTime _serverTime;

    public event Action<SafeDateTimeClockSyncData>? OnFinishSync;

    public bool IsReady() => _ready;

    public System.DateTime GetServerTime() => _serverTime;

    public void Sync()
    {
        _ready = false;
        _queries.Ask(Take, error => OnFinishSync?.Invoke(new(false, $"{DefaultErrorMessage} {error.Message}", error)));
    }

    void Take(System.DateTime time)
    {
        _serverTime = time;
        // Set after the time: the volatile write ensures that a thread which sees true also sees
        // the new time.
        _ready = true;
        OnFinishSync?.Invoke(new(true));
    }
}
