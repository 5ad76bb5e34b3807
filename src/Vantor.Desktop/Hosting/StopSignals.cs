using System.Runtime.InteropServices;

namespace Vantor.Desktop.Hosting;

/// <summary>Turns Ctrl+C, a closed terminal and a system that shuts down into an orderly end, in which the game can save.</summary>
sealed class StopSignals : IDisposable
{
    /// <summary>A game that hangs is ended all the same.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    static readonly PosixSignal[] Signals = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];

    readonly PosixSignalRegistration[] _registrations;
    volatile bool _hasCome;

    public StopSignals() => _registrations = Array.ConvertAll(Signals, signal => PosixSignalRegistration.Create(signal, Hear));

    public bool HasCome => _hasCome;

    public void Dispose() => Array.ForEach(_registrations, registration => registration.Dispose());

    /// <summary>Runs on a background thread; the signal takes its usual course when this returns.</summary>
    void Hear(PosixSignalContext signal)
    {
        _hasCome = true;
        Thread.Sleep(Patience);
    }
}
