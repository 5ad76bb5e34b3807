namespace Vantor.GameData;

/// <summary>Turns the names that tables and code give to pictures into paths of the content.</summary>
public static class Sprites
{
    /// <inheritdoc cref="ImageIndex.Find"/>
    public static string? Find(string name) => ImageIndex.Of(Game.Current.Assets).Find(name);

    /// <summary>An empty name gives no picture.</summary>
    public static string? Illustration(string? name) => string.IsNullOrEmpty(name) ? null : Find($"Illustrations/{name}");

    /// <summary>Prefers the place's own version, such as "scene_chest_forest".</summary>
    public static string? IllustrationIn(string? place, string name) => Illustration($"{name}_{place?.ToLowerInvariant()}") ?? Illustration(name);

    /// <summary>One of the "2D Characters", who are the pictures of people. Its name may end in "_Prefab" or in "_Template".</summary>
    public static string? Figure(string name) => Illustration(name.Replace("_Prefab", "").Replace("_Template", ""));
}
