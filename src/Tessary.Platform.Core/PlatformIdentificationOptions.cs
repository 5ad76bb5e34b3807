namespace Tessary.Platform;

/// <summary>Where the record of installs and sessions is kept.</summary>
public sealed class PlatformIdentificationOptions(string? platformIdentificationFileName = null, string? storagePath = null)
{
    public const string DefaultIdentificationFileName = "PLATFORM_IDENTIFICATION_STORAGE.json";

    /// <summary>The running game's data folder; null for a game that keeps nothing.</summary>
    public static string? DefaultStoragePath => Game.Current.DataFolder;

    public string PlatformIdentificationFileName { get; } = platformIdentificationFileName ?? DefaultIdentificationFileName;
    public string? StoragePath { get; } = storagePath ?? DefaultStoragePath;
}
