namespace Tessary.Platform.Logging;

/// <summary>Whether, and how often, the services' log is uploaded.</summary>
public interface IRemoteLoggerOptions
{
    bool IsEnabled { get; }
    int LogUploadIntervalInSeconds { get; }
}
