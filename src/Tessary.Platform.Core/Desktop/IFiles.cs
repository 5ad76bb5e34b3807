namespace Tessary.Platform.Desktop;

/// <summary>Where the services keep their files. Paths are full ones, usually below <see cref="DataFolder"/>.</summary>
public interface IFiles
{
    string DataFolder { get; }

    bool Exists(string path);

    byte[] Read(string path);

    /// <summary>Replaces the whole file or nothing of it. Its folder must exist.</summary>
    void Write(string path, byte[] content);

    void CreateFolder(string path);

    /// <summary>A file that isn't there is no error.</summary>
    void Delete(string path);

    /// <summary>Gives a file a name that nothing reads or overwrites, and returns that.</summary>
    string PutAside(string path);
}
