namespace Tessary.Platform.Logging;

/// <summary>Where finished lines go on this computer.</summary>
public interface ILocalLogger
{
    void Log(PlatformLogLevel level, string text);
}
