namespace Tessary.Platform;

/// <summary>What every game must tell the platform. Where it names no environment, the evaluator chooses.</summary>
public sealed class TessaryPlatformOptions(
    PlatformEnvironmentEvaluator environmentEvaluator, string projectId = TessaryPlatformOptions.DefaultProjectId,
    PlatformEnvironment? environment = null, bool shouldSkipAuthentication = false) : ITessaryPlatformOptions
{
    const string DefaultProjectId = "tmglq-olcsq-bc";

    public TessaryPlatformOptions(string projectId = DefaultProjectId, PlatformEnvironment? environment = null)
        : this(shouldSkipAuthentication: false, projectId, environment) { }

    public TessaryPlatformOptions(bool shouldSkipAuthentication, string projectId = DefaultProjectId, PlatformEnvironment? environment = null)
        : this(new PlatformEnvironmentEvaluator(), projectId, environment, shouldSkipAuthentication) { }

    public string ProjectId { get; set; } = projectId;
    public string GameTokenId { get => ProjectId; set => ProjectId = value; }
    public PlatformEnvironment Environment { get; set; } = environment ?? environmentEvaluator.DetermineEnvironment();

    /// <summary>The player isn't logged in when the platform is built.</summary>
    public bool ShouldSkipAuthentication { get; set; } = shouldSkipAuthentication;
}
