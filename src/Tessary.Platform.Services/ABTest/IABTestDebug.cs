namespace Tessary.Platform.ABTest;

/// <summary>The inner steps, for a debug menu.</summary>
public interface IABTestDebug : IABTest
{
    /// <summary>Throws if the game has brought a serializer of another kind.</summary>
    DefaultSerializer LocalTestSerializer { get; }

    void UpdateRemoteConfig(IEnumerable<ABTestTest> tests, bool forceUpdate = false);

    void ConfigUpdated();
}
