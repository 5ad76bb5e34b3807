namespace Tessary.Platform.Identity;

/// <summary>The preferences of the running game.</summary>
public sealed class PlayerPrefsProvider : IPlayerPrefsProvider
{
    public bool HasKey(string key) => Game.Current.Preferences.Has(key);

    public string? GetString(string key) => Game.Current.Preferences.Text(key);
}
