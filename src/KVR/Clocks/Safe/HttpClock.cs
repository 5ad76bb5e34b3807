/*
 * Sync runs an HttpTimeQuery as a routine on a component of its own, and the outcome arrives
 * through OnFinishSync. A failure leaves the clock not ready, though the time of an earlier
 * success stays readable.
 */
using KVR;
using KVR.Clocks;

namespace Tessary.Services.DateTime.Clock;

/// <summary>The time of the studio's time service, in whole seconds. It reports on the main thread.</summary>
public sealed class HttpClock : ISafeDateTimeClock
{
    const string DefaultErrorMessage = "[SafeDateTime] HttpClock - error while getting remote clock:";

    readonly EmptyBehavior _behaviour = Game.Current.Scenes.Persistent.Child("HttpClock").Add<EmptyBehavior>();
    bool _ready;
    System.DateTime _serverTime;

    public event Action<SafeDateTimeClockSyncData>? OnFinishSync;

    public bool IsReady() => _ready;

    public System.DateTime GetServerTime() => _serverTime;

    public void Sync()
    {
        _ready = false;
        _behaviour.StartCoroutine(HttpTimeQuery.Ask(Take, error => OnFinishSync?.Invoke(new(false, $"{DefaultErrorMessage} {error}"))));
    }

    void Take(System.DateTime time)
    {
        (_serverTime, _ready) = (time, true);
        // Raised after the time and the flag are set, so a listener can read both.
        OnFinishSync?.Invoke(new(true, ""));
    }

    sealed class EmptyBehavior : Component;
}
