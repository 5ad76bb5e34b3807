/*
 * Settles the file name and folder once, on construction, with defaults for what is null; an empty
 * text is kept.
 */
using Tessary.Platform.Desktop;

namespace Tessary.Platform;

/// <summary>Where the record of installs and sessions is kept.</summary>
public sealed class PlatformIdentificationOptions(string? platformIdentificationFileName = null, string? storagePath = null)
{
    /// <summary>
    /// Kept in the current game's state and not in a static field. Setting it affects only options
    /// made afterwards, since each copies the name.
    /// </summary>
    public static string DefaultIdentificationFileName
    {
        get => Game.Current.State<Defaults>().FileName;
        set => Game.Current.State<Defaults>().FileName = value;
    }

    public static string DefaultStoragePath => DesktopLayer.Current.Files.DataFolder;

    public string PlatformIdentificationFileName { get; } = platformIdentificationFileName ?? DefaultIdentificationFileName;
    public string StoragePath { get; } = storagePath ?? DefaultStoragePath;

    sealed class Defaults
    {
        public string FileName { get; set; } = "PLATFORM_IDENTIFICATION_STORAGE.json";
    }
}
