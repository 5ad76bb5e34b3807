namespace Engine;

/// <summary>The files of the content folder. Their paths are relative to it, with forward slashes, and can't lead out of it.</summary>
public sealed class Assets(string folder)
{
    readonly Dictionary<(Type Kind, string Path), object> _kept = [];

    /// <summary>The content folder, as a full path.</summary>
    public string Folder { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));

    public bool Has(string path) => File.Exists(Locate(path));

    public string Text(string path) => File.ReadAllText(Locate(path));

    public byte[] Bytes(string path) => File.ReadAllBytes(Locate(path));

    /// <summary>Completes the path of a picture with its ending, unless it has one; null if there is no such picture.</summary>
    public string? FindPicture(string path) => Has(path) ? path : Has($"{path}.png") ? $"{path}.png" : Has($"{path}.jpg") ? $"{path}.jpg" : null;

    /// <summary>The files in and below a folder, in the same order on every system.</summary>
    public IEnumerable<string> List(string folder, string pattern = "*") =>
        Directory.GetFiles(Locate(folder), pattern, SearchOption.AllDirectories)
            .Select(file => file[(Folder.Length + 1)..].Replace(Path.DirectorySeparatorChar, '/'))
            .Order(StringComparer.Ordinal);

    /// <summary>What <paramref name="read"/> makes of a path. It is asked only the first time.</summary>
    public T Load<T>(string path, Func<string, T> read) where T : class
    {
        if (_kept.TryGetValue((typeof(T), path), out object? kept))
            return (T)kept;
        T asset = read(path);
        _kept[(typeof(T), path)] = asset;
        return asset;
    }

    /// <summary>The same for the one file that is named after the type, in whatever folder and with whatever ending.</summary>
    public T Load<T>(Func<string, T> read) where T : class =>
        _kept.TryGetValue((typeof(T), ""), out object? kept) ? (T)kept : LoadNamed(read);

    /// <summary>The full path of a file, for libraries that open it themselves.</summary>
    public string Locate(string path)
    {
        string full = Path.GetFullPath(path.Length == 0 ? "." : path, Folder);
        return full == Folder || full.StartsWith(Folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
            ? full
            : throw new ArgumentException($"'{path}' leads out of the content folder.", nameof(path));
    }

    T LoadNamed<T>(Func<string, T> read) where T : class
    {
        string[] paths = [.. List("", $"{typeof(T).Name}.*")];
        if (paths is not [string only])
            throw new FileNotFoundException($"The content has {paths.Length} files named {typeof(T).Name}, and needs exactly one.");
        return Load("", _ => read(only));
    }
}
