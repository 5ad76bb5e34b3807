namespace Engine;

/// <summary>Finds the file of an image: by its path with or without ending, by a name from "names.json", or by the name of an icon.</summary>
public sealed class ImageIndex
{
    const string Names = "names.json", Icons = "icons/";

    readonly Assets _assets;
    readonly Dictionary<string, string> _iconByName;
    readonly Dictionary<string, string?> _files = [];

    ImageIndex(Assets assets)
    {
        _assets = assets;
        _iconByName = assets.Has(Names) ? assets.Json<Dictionary<string, string>>(Names) : [];
    }

    public static ImageIndex Of(Assets assets) => assets.Load(Names, _ => new ImageIndex(assets));

    /// <summary>The path in the content, with its ending; null when there is no such image.</summary>
    public string? Find(string image)
    {
        if (!_files.TryGetValue(image, out string? file))
            _files[image] = file = Search(image);
        return file;
    }

    string? Search(string image) => _assets.FindPicture(image) ?? _assets.FindPicture(Icons + _iconByName.GetValueOrDefault(image, image));
}
