using System.Text.Json;

namespace Vantor.GameData;

/// <summary>Turns the names that tables and code give to pictures into paths of the content.</summary>
public static class Sprites
{
    static readonly Cached<Dictionary<string, string>> IconNames =
        new(() => JsonSerializer.Deserialize<Dictionary<string, string>>(Game.Current.Assets.Text("names.json"))!);

    /// <summary>The icon that "names.json" lists for the name, else the picture at that path; null when there is neither.</summary>
    public static string? Find(string name) =>
        Game.Current.Assets.FindPicture(IconNames.Value.TryGetValue(name, out string? icon) ? $"icons/{icon}" : name);

    /// <summary>An empty name gives no picture.</summary>
    public static string? Illustration(string? name) => string.IsNullOrEmpty(name) ? null : Find($"Illustrations/{name}");

    /// <summary>One of the "2D Characters", who are the pictures of people. Its name may end in "_Prefab" or in "_Template".</summary>
    public static string? Figure(string name) => Illustration(name.Replace("_Prefab", "").Replace("_Template", ""));
}
