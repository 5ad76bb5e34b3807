namespace Tessary.Platform;

/// <summary>What all optional services have in common.</summary>
public interface IPlatformService
{
    PlatformLogLevel LogLevel { get; set; }
    bool IsInitialized { get; }
}
