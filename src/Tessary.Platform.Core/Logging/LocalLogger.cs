/*
 * Maps the services' levels onto three engine channels: Fatal and Error become errors, Warn a
 * warning, Suppress nothing, and the rest infos.
 */
namespace Tessary.Platform.Logging;

/// <summary>Writes to the engine's log.</summary>
public sealed class LocalLogger : ILocalLogger
{
    public void Log(PlatformLogLevel level, string text)
    {
        if (level is PlatformLogLevel.Fatal or PlatformLogLevel.Error)
            Engine.Log.Error(text);
        else if (level == PlatformLogLevel.Warn)
            Engine.Log.Warning(text);
        else if (level != PlatformLogLevel.Suppress)
            Engine.Log.Info(text);
    }
}
