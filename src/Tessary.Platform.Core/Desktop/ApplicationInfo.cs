namespace Tessary.Platform.Desktop;

/// <summary>What a phone would read from the application's package.</summary>
public sealed record ApplicationInfo(string Name, string BundleId, string Version, string BuildNumber);
