namespace Tessary.Platform;

/// <summary>The options of an optional service, which can carry those of the whole platform.</summary>
public interface IPlatformServiceOptions
{
    ITessaryPlatformOptions? Options { get; set; }
}
