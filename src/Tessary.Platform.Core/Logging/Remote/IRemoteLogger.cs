namespace Tessary.Platform.Logging.Remote;

/// <summary>Takes lines for the log service.</summary>
public interface IRemoteLogger
{
    /// <summary>From any thread.</summary>
    void Log(LogMessage message);

    void Pause();

    void Resume();
}
