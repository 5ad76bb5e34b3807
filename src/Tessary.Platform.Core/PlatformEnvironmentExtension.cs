/*
 * Maps six environments to four spellings, so a spelling can't be turned back into one
 * environment; a value outside the enum gives "unknown" and doesn't throw.
 */
namespace Tessary.Platform;

/// <summary>The environments as the servers spell them.</summary>
public static class PlatformEnvironmentExtension
{
    public static string ToLowercaseString(this PlatformEnvironment environment) => environment switch
    {
        PlatformEnvironment.Sandbox or PlatformEnvironment.Development => "development",
        PlatformEnvironment.Internal or PlatformEnvironment.Staging => "staging",
        PlatformEnvironment.Alpha => "alpha",
        PlatformEnvironment.Production => "production",
        _ => "unknown",
    };
}
