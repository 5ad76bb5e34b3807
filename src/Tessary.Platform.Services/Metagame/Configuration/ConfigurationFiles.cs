using Tessary.Persistency;
using Tessary.Platform.Desktop;
using Tessary.Platform.Serialization;

namespace Tessary.Platform.Metagame.Configuration;

/// <summary>A folder of the documents' own, where no name that the server sends can replace a file of the player's.</summary>
public static class ConfigurationFiles
{
    public static IFilePersistency Open()
    {
        IFiles files = DesktopLayer.Current.Files;
        string folder = Path.Combine(files.DataFolder, "Configurations");
        files.CreateFolder(folder);
        return new FilePersistency(folder, new JsonSerializer());
    }
}
