namespace Tessary.Platform.Desktop;

/// <summary>Files on the disk. Some hold the player's token, so only their owner may read them.</summary>
sealed class DiskFiles(string dataFolder) : IFiles
{
    public string DataFolder => dataFolder;

    public bool Exists(string path) => File.Exists(path);

    public byte[] Read(string path) => File.ReadAllBytes(path);

    public void Write(string path, byte[] content)
    {
        string draft = $"{path}.new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        Delete(draft);
        using (var stream = new FileStream(draft, options))
            stream.Write(content);
        File.Move(draft, path, overwrite: true);
    }

    public void CreateFolder(string path) => Directory.CreateDirectory(path);

    public void Delete(string path)
    {
        if (Exists(path))
            File.Delete(path);
    }

    public string PutAside(string path) => SafeFile.PutAside(path);
}
