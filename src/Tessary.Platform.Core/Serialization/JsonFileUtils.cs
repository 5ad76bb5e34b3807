using System.Text;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Serialization;

/// <summary>Loads JSON that ships with the application as one Base64 text.</summary>
public static class JsonFileUtils
{
    /// <summary>The folder of the content whose files are found by their full names.</summary>
    public const string StreamingAssetsFolder = "StreamingAssets";

    public static bool TryLoadFromAllSources<T>(string? filename, string? environmentKey, out T? content) =>
        TryLoadFromStreamingAssets(filename, out content) || TryLoadFromResources(filename, out content)
        || TryLoadFromEnvironment(environmentKey, out content);

    public static bool TryLoadFromStreamingAssets<T>(string? filename, out T? content) =>
        TryReadAllText(Game.Current.Assets.Locate(Path.Combine(StreamingAssetsFolder, Require(filename))), out content);

    /// <summary>Looks at the top of the content for a file of that name, whatever its ending.</summary>
    public static bool TryLoadFromResources<T>(string? filename, out T? content)
    {
        content = default;
        string name = Path.GetFileNameWithoutExtension(Require(filename));
        string? path = Directory.EnumerateFiles(Game.Current.Assets.Folder).Order(StringComparer.Ordinal)
            .FirstOrDefault(file => Path.GetFileNameWithoutExtension(file) == name);
        return path != null && TryReadAllText(path, out content);
    }

    /// <summary>No platform offers this source.</summary>
    public static bool TryLoadFromEnvironment<T>(string? key, out T? content)
    {
        content = default;
        return false;
    }

    public static bool TryReadAllText<T>(string? path, out T? content)
    {
        content = default;
        if (string.IsNullOrEmpty(path))
            throw new ArgumentException("Path not provided for read operation.", nameof(path));
        return File.Exists(path) && TryDeserializeEncodedJson(File.ReadAllText(path), out content);
    }

    public static bool TryDeserializeEncodedJson<T>(string? encodedJson, out T? deserializedObject)
    {
        try
        {
            deserializedObject = PlatformJson.Read<T>(Encoding.UTF8.GetBytes(Encoding.UTF8.FromBase64(encodedJson) ?? ""));
            return true;
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            deserializedObject = default;
            return false;
        }
    }

    static string Require(string? filename) =>
        string.IsNullOrEmpty(filename) ? throw new ArgumentException("Filename not provided for read operation.", nameof(filename)) : filename;
}
