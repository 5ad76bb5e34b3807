using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Named texts and whole numbers that outlive the game. They are saved together in one file, so a change of several is never half there.
/// A file that can't be read is never overwritten: it is put aside, and its backup takes its place.
/// Anybody on the game's thread may save at any time, since that leaves the backup alone: see <see cref="SaveAndRenewBackup"/>.
/// </summary>
public sealed class Preferences
{
    // One changed letter often leaves valid JSON, so the file vouches for itself. Who edits it by hand removes this entry.
    const string ChecksumName = "#checksum";

    const float SecondsBetweenTries = 3;

    // Saves are JSON inside JSON; without relaxed escaping each of their quotes would take six characters.
    static readonly JsonWriterOptions Readable = new() { Indented = true, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly List<string> _putAside = [];
    SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    bool _hasChanges, _isBackupDue;
    float _secondsSinceTry;

    /// <summary>Reads the file if it exists. Without a path the preferences live in memory only.</summary>
    /// <exception cref="IOException">The file is there but the disk won't hand it over. Going on would overwrite it with nothing.</exception>
    public Preferences(string? path = null)
    {
        FilePath = path;
        SortedDictionary<string, string>? saved = Read(path), backup = saved is null ? Read(BackupPath) : null;
        (_values, _hasChanges) = (saved ?? backup ?? _values, backup is not null);
    }

    public string? FilePath { get; }

    /// <summary>The files that were found damaged at this start, under their new paths.</summary>
    public IReadOnlyList<string> PutAside => _putAside;

    /// <summary>True from a failed <see cref="Save"/> until one succeeds. The game tries again every few seconds.</summary>
    public bool IsSaveFailing { get; private set; }

    string? BackupPath => FilePath is null ? null : SafeFile.BackupOf(FilePath);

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

    /// <summary>
    /// Writes what has changed, or everything if somebody has deleted the file.
    /// False if the disk refuses: the old file stays whole, and the changes wait for the next try.
    /// </summary>
    public bool Save()
    {
        if (FilePath is null || (!_hasChanges && (_values.Count == 0 || File.Exists(FilePath))))
            return true;
        try
        {
            _secondsSinceTry = 0;
            SafeFile.Write(FilePath, ToJson(), _isBackupDue);
            _hasChanges = _isBackupDue = IsSaveFailing = false;
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            if (!IsSaveFailing)
                Log.Warning($"The game can't be saved: {error.Message}");
            IsSaveFailing = true;
        }
        return !IsSaveFailing;
    }

    /// <summary>Saves, and keeps the file that this replaces as the backup. It is for the one who knows that file to be worth keeping.</summary>
    public bool SaveAndRenewBackup()
    {
        _isBackupDue = _hasChanges;
        return Save();
    }

    /// <summary>A copy in memory, for one who can make no sense of the file. Empty if there is no backup, or a damaged one.</summary>
    public Preferences ReadBackup()
    {
        var copy = new Preferences();
        if (Read(BackupPath) is { } values)
            copy._values = values;
        return copy;
    }

    /// <summary>Puts the file aside, and takes from a backup the values of these names and of all that are missing here.</summary>
    public void Restore(Preferences backup, IReadOnlyCollection<string> names)
    {
        MoveAside(FilePath, "The backup takes its place.");
        foreach ((string name, string value) in backup._values)
        {
            if (names.Contains(name) || !Has(name))
                _values[name] = value;
        }
        _hasChanges = true;
    }

    public void PutBackupAside() => MoveAside(BackupPath, "The game can make no sense of it.");

    public void DeleteBackup()
    {
        if (File.Exists(BackupPath))
            File.Delete(BackupPath);
    }

    internal void RetryFailedSave(float secondsPassed)
    {
        if (IsSaveFailing && (_secondsSinceTry += secondsPassed) >= SecondsBetweenTries)
            Save();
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

    SortedDictionary<string, string>? Read(string? path)
    {
        if (!File.Exists(path))
            return null;
        byte[] json = File.ReadAllBytes(path);
        try
        {
            return FromJson(json);
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException)
        {
            MoveAside(path, damage.Message);
            return null;
        }
    }

    void MoveAside(string? path, string why)
    {
        if (!File.Exists(path))
            return;
        _putAside.Add(SafeFile.PutAside(path));
        Log.Warning($"'{Path.GetFileName(path)}' is damaged and was put aside as '{Path.GetFileName(_putAside[^1])}': {why}");
    }
}
