namespace Vantor.Desktop.Audio;

/// <summary>Finds the files of sounds and music by name. One that is missing or damaged is reported once and stays silent.</summary>
sealed class SoundFiles(Assets assets)
{
    readonly Dictionary<(string Folder, string Name), Variants> _known = [];

    public string? Music(string name) => Pick("music", name);

    public string? Effect(string name) => Pick("effects", name);

    /// <summary>Of numbered variants it takes one by chance, but never the same twice in a row.</summary>
    string? Pick(string folder, string? name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        if (!_known.TryGetValue((folder, name), out Variants? variants))
            _known[(folder, name)] = variants = new(Find($"{folder}/{name}"));
        return variants.Next();
    }

    string[] Find(string path)
    {
        string[] files = assets.Has($"{path}.ogg")
            ? [$"{path}.ogg"]
            : [.. Enumerable.Range(1, 99).Select(number => $"{path}_{number}.ogg").TakeWhile(assets.Has)];
        if (files.Length == 0)
            Log.Warning($"There is no sound '{path}'.");
        return [.. files.Where(IsWhole).Select(assets.Locate)];
    }

    bool IsWhole(string file)
    {
        try
        {
            if (OggFile.IsWhole(assets.Bytes(file)))
                return true;
            Log.Warning($"The sound 'content/{file}' is damaged.");
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Log.Warning($"The sound 'content/{file}' can't be read. {error.Message}");
        }
        return false;
    }

    sealed class Variants(string[] files)
    {
        int _last = Random.Shared.Next(files.Length);

        public string? Next() => files.Length == 0 ? null : files[_last = (_last + Random.Shared.Next(1, files.Length)) % files.Length];
    }
}
