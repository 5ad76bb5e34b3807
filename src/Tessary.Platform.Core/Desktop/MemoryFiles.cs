using System.Collections.Concurrent;

namespace Tessary.Platform.Desktop;

/// <summary>The files of a game without a data folder, which end with it.</summary>
sealed class MemoryFiles : IFiles
{
    readonly ConcurrentDictionary<string, byte[]> _files = [];

    public string DataFolder => "memory";

    public bool Exists(string path) => _files.ContainsKey(path);

    public byte[] Read(string path) => _files.TryGetValue(path, out byte[]? content) ? content : throw new FileNotFoundException(null, path);

    public void Write(string path, byte[] content) => _files[path] = content;

    public void CreateFolder(string path) { }

    public void Delete(string path) => _files.TryRemove(path, out _);

    public string PutAside(string path)
    {
        string aside = $"{path}.unreadable";
        Write(aside, Read(path));
        Delete(path);
        return aside;
    }
}
