namespace Tessary.Platform;

/// <summary>Chooses the environment by what kind of build this is. Of several flags, the one farthest from the players wins.</summary>
public sealed class PlatformEnvironmentEvaluator
{
    public bool IsDevelopment { get; set; }
    public bool IsStaging { get; set; }
    public bool IsAlpha { get; set; }
    public bool IsProduction { get; set; }

    public PlatformEnvironment DetermineEnvironment() => this switch
    {
        { IsDevelopment: true } => PlatformEnvironment.Development,
        { IsStaging: true } => PlatformEnvironment.Staging,
        { IsAlpha: true } => PlatformEnvironment.Alpha,
        { IsProduction: true } => PlatformEnvironment.Production,
        _ => PlatformEnvironment.Staging,
    };
}
