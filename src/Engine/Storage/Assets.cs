using System.Text.Json;

namespace Engine;

/// <summary>The files of the content folder. Their paths are relative to it, with forward slashes, and can't lead out of it.</summary>
public sealed class Assets(string folder)
{
    readonly Dictionary<(Type Kind, string Path), object> _kept = [];

    /// <summary>The content folder, as a full path.</summary>
    public string Folder { get; } = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));

    /// <summary>The first file that couldn't be read. Whoever asked for it has failed, so a window stops the game and shows this.</summary>
    public BrokenContentException? Damage { get; private set; }

    public bool Has(string path) => File.Exists(Locate(path));

    public string Text(string path) => File.ReadAllText(Locate(path));

    public byte[] Bytes(string path) => File.ReadAllBytes(Locate(path));

    /// <summary>What <paramref name="parse"/> makes of a file's text. Whatever goes wrong becomes a <see cref="BrokenContentException"/>.</summary>
    public T Parse<T>(string path, Func<string, T> parse) => Blaming(path, () => parse(Text(path)));

    /// <summary>The same for a reader that returns nothing.</summary>
    public void Parse(string path, Action<string> parse) => Parse(path, text =>
    {
        parse(text);
        return text;
    });

    /// <summary>The same for a file that the game can go on without: the failure is the caller's alone, and no <see cref="Damage"/>.</summary>
    public T ParseDispensable<T>(string path, Func<string, T> parse) => Blaming(path, () => parse(Text(path)), isVital: false);

    /// <summary>Like <see cref="Parse{T}"/>, for a file's bytes.</summary>
    public T Decode<T>(string path, Func<byte[], T> decode) => Blaming(path, () => decode(Bytes(path)));

    /// <summary>The same for JSON.</summary>
    public T Json<T>(string path, JsonSerializerOptions? options = null) =>
        Parse(path, text => JsonSerializer.Deserialize<T>(text, options) ?? throw new JsonException("It is empty."));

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

    T Blaming<T>(string path, Func<T> read, bool isVital = true)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is not BrokenContentException)   // that of another file, which this one refers to
        {
            var damage = new BrokenContentException(path, error);
            if (isVital)
                Damage ??= damage;
            throw damage;
        }
    }

    T LoadNamed<T>(Func<string, T> read) where T : class
    {
        string[] paths = [.. List("", $"{typeof(T).Name}.*")];
        if (paths is not [string only])
            throw new FileNotFoundException($"The content has {paths.Length} files named {typeof(T).Name}, and needs exactly one.");
        return Load("", _ => read(only));
    }
}
