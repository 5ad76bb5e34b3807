namespace Tessary.Platform.Identity;

/// <summary>Which application this is.</summary>
public interface IGameData
{
    string Version { get; }
    string BundleId { get; }
}
