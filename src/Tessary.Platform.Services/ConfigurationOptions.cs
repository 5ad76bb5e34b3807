namespace Tessary.Platform;

/// <summary>Switches the configuration manager on. The callback hears how its first fetch has ended.</summary>
public sealed class ConfigurationOptions(Action<Result>? initialized = null)
{
    public Action<Result>? Initialized => initialized;
}
