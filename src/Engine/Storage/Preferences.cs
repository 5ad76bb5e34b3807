using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Named texts and whole numbers that outlive the game. They are saved together in one file, so a change of several is never half there.
/// A file that can't be read is never overwritten: it is put aside, and its backup takes its place.
/// </summary>
public sealed class Preferences
{
    // One changed letter often leaves valid JSON, so the file vouches for itself. Who edits it by hand removes this entry.
    const string ChecksumName = "#checksum";

    // Saves are JSON inside JSON; without relaxed escaping each of their quotes would take six characters.
    static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly List<string> _putAside = [];
    SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    bool _hasChanges;

    /// <summary>Reads the file if it exists. Without a path the preferences live in memory only.</summary>
    /// <exception cref="IOException">The file is there but the disk won't hand it over. Going on would overwrite it with nothing.</exception>
    public Preferences(string? path = null)
    {
        FilePath = path;
        if (path is not null && !TryLoad(path))
            _hasChanges = TryLoad(SafeFile.BackupOf(path));
    }

    public string? FilePath { get; }

    /// <summary>The files that were found damaged at this start, under their new paths.</summary>
    public IReadOnlyList<string> PutAside => _putAside;

    /// <summary>True from a failed <see cref="Save"/> until one succeeds.</summary>
    public bool IsSaveFailing { get; private set; }

    public bool Has(string name) => _values.ContainsKey(name);

    public string Text(string name, string fallback = "") => _values.TryGetValue(name, out string? text) ? text : fallback;

    public long Number(string name, long fallback = 0) =>
        long.TryParse(Text(name), CultureInfo.InvariantCulture, out long number) ? number : fallback;

    public void Set(string name, string value)
    {
        _hasChanges |= !_values.TryGetValue(name, out string? former) || former != value;
        _values[name] = value;
    }

    public void Set(string name, long value) => Set(name, value.ToString(CultureInfo.InvariantCulture));

    public void Remove(string name) => _hasChanges |= _values.Remove(name);

    /// <summary>Writes what has changed. False if the disk refuses: the old file stays whole, and the changes wait for the next try.</summary>
    public bool Save()
    {
        if (FilePath is null || !_hasChanges)
            return true;
        try
        {
            SafeFile.Write(FilePath, ToJson());
            _hasChanges = IsSaveFailing = false;
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            if (!IsSaveFailing)
                Log.Warning($"The game can't be saved: {error.Message}");
            IsSaveFailing = true;
        }
        return !IsSaveFailing;
    }

    static SortedDictionary<string, string> FromJson(byte[] json)
    {
        using var document = JsonDocument.Parse(json);
        SortedDictionary<string, string> values = new(StringComparer.Ordinal);
        foreach (JsonProperty entry in document.RootElement.EnumerateObject())
            values[entry.Name] = entry.Value.GetString() ?? throw new JsonException($"'{entry.Name}' has no value.");
        if (values.Remove(ChecksumName, out string? checksum) && checksum != ChecksumOf(values))
            throw new JsonException("Its values aren't those that were saved.");
        return values;
    }

    static string ChecksumOf(SortedDictionary<string, string> values)
    {
        uint sum = uint.MaxValue;
        foreach ((string name, string value) in values)
        {
            // In UTF-8, as in the file: it turns half of a surrogate pair into another character.
            foreach (byte letter in Encoding.UTF8.GetBytes($"{name}\0{value}\0"))
                sum = BitOperations.Crc32C(sum, letter);
        }
        return sum.ToString("x8", CultureInfo.InvariantCulture);
    }

    byte[] ToJson()
    {
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes, Readable))
        {
            json.WriteStartObject();
            foreach ((string name, string value) in _values)
                json.WriteString(name, value);
            json.WriteString(ChecksumName, ChecksumOf(_values));
            json.WriteEndObject();
        }
        return bytes.ToArray();
    }

    bool TryLoad(string path)
    {
        if (!File.Exists(path))
            return false;
        byte[] json = File.ReadAllBytes(path);
        try
        {
            _values = FromJson(json);
            return true;
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException)
        {
            _putAside.Add(SafeFile.PutAside(path));
            Log.Warning($"'{Path.GetFileName(path)}' is damaged and was put aside as '{Path.GetFileName(_putAside[^1])}': {damage.Message}");
            return false;
        }
    }
}
