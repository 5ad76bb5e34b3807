using System.Collections;
using KVR.Clocks;

namespace KVR.Core.Ntp;

/// <summary>The time of the studio's time service, in whole seconds. A failure is a warning.</summary>
public sealed class HTTPClock
{
    public event Action? OnReady;

    /// <summary>Whether a time has arrived since the last <see cref="Sync"/>.</summary>
    public bool Ready { get; private set; }

    public DateTime ServerTime { get; private set; }

    /// <summary>The steps of a <see cref="Routine"/>; nothing happens until the caller runs them.</summary>
    public IEnumerator Sync()
    {
        Ready = false;
        yield return HttpTimeQuery.Ask(Take, DownloadFailed);
    }

    static void DownloadFailed(string? error) => Log.Warning($"Core: error while getting remote clock: {error}");

    void Take(DateTime time)
    {
        (ServerTime, Ready) = (time, true);
        OnReady?.Invoke();
    }
}
