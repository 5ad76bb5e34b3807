using Tessary.Platform;

namespace CorvaneCore.Backend;

/// <summary>Ties the game's deployments to those of the platform.</summary>
public static class EnvironmentTypeExtensions
{
    public static PlatformEnvironment TessaryEnvironment(this EnvironmentType type) => type switch
    {
        EnvironmentType.Production => PlatformEnvironment.Production,
        EnvironmentType.Staging => PlatformEnvironment.Staging,
        _ => PlatformEnvironment.Development,
    };
}
