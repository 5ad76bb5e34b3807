using KVR.Clocks;

namespace KVR.Core.Ntp;

/// <summary>The time of a public time server. It says nothing of sockets that fail.</summary>
public sealed class NtpClock
{
    readonly NtpQueries _queries = new();
    volatile bool _ready;

    /// <summary>Raised on the pool.</summary>
    public event Action? OnReady;

    /// <summary>Whether a time has arrived since the last <see cref="Sync"/>.</summary>
    public bool Ready => _ready;

    public DateTime ServerTime { get; private set; }

    public void Sync()
    {
        _ready = false;
        _queries.Ask(time =>
        {
            ServerTime = time;
            _ready = true;
            OnReady?.Invoke();
        });
    }
}
