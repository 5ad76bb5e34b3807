namespace Tessary.Platform.Logging;

/// <inheritdoc cref="IRemoteLoggerOptions"/>
public sealed record RemoteLoggerOptions(bool IsEnabled = false, int LogUploadIntervalInSeconds = 5) : IRemoteLoggerOptions;
