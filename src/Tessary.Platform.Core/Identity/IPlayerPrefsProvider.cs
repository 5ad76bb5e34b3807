namespace Tessary.Platform.Identity;

/// <summary>The preferences, in which older versions have left the player's id.</summary>
public interface IPlayerPrefsProvider
{
    bool HasKey(string key);

    string? GetString(string key);
}
