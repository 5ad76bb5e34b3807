namespace Tessary.Platform;

/// <summary>Which game uses the platform, and which of its deployments.</summary>
public interface ITessaryPlatformOptions
{
    string ProjectId { get; }

    /// <summary>Another name of <see cref="ProjectId"/>.</summary>
    string GameTokenId { get; }

    PlatformEnvironment Environment { get; }
}
