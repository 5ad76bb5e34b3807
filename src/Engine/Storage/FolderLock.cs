namespace Engine;

/// <summary>Keeps a second game out of a data folder, where each would overwrite the other's saves. It dies with its process.</summary>
public sealed class FolderLock : IDisposable
{
    readonly FileStream? _file;

    FolderLock(FileStream? file) => _file = file;

    /// <summary>Null while another game has the folder. A disk that has no room for the lock's file keeps nobody out.</summary>
    public static FolderLock? TryTake(string folder)
    {
        string path = Path.Combine(folder, "lock");
        try
        {
            return new(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            return error is IOException && File.Exists(path) ? null : new(null);
        }
    }

    public void Dispose() => _file?.Dispose();
}
