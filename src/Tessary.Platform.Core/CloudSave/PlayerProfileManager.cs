/*
 * Publishes and reads profiles as public cloud documents that share one id, and remembers the
 * player's own between runs. The constructor loads the stored copy, so PlayerProfile can be set
 * before the server was asked. Fetching the own profile is a public fetch for a list of one
 * account, whose result replaces the copy. Publishing keeps and saves the profile first and sends
 * it afterwards.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tessary.Platform.CloudSave;

/// <summary>Keeps profiles as public cloud documents, and a copy of the player's own in the preferences.</summary>
sealed class PlayerProfileManager : IPlayerProfileManager
{
    /// <summary>
    /// Is the same for all accounts, which differ only in the owner. With another value, profiles
    /// published so far would no longer be found.
    /// </summary>
    const string DocumentId = "tessary-platform-player-profile";

    readonly Preferences _preferences = Game.Current.Preferences;
    readonly string _storageKey;
    readonly IPlatformCloudSaveInternal _cloudSaveClient;
    readonly IPlatformIdentification _identification;

    public PlayerProfileManager(string storagePath, IPlatformCloudSaveInternal cloudSaveClient, IPlatformIdentification identification)
    {
        (_storageKey, _cloudSaveClient, _identification) = ($"{storagePath}-playerProfile", cloudSaveClient, identification);
        // Has to come after the assignments above, since it reads the preferences by the storage
        // key.
        Load();
    }

    public IPlayerProfile? PlayerProfile { get; private set; }

    public void FetchPlayerProfile(Action<IPlayerProfile>? success, Action<IPlatformError>? error) =>
        FetchPublicPlayerProfiles([_identification.Player.AccountId], profiles =>
        {
            if (!profiles.TryGetValue(_identification.Player.AccountId, out IPlayerProfile? own))
            {
                // This 404 is made here, not by the server: the request succeeded but brought no
                // usable profile for the account.
                error?.Invoke(new CloudSaveError(404, "Player Profile not found"));
                return;
            }
            // Is kept and saved before the callback runs, so that the caller already finds the new
            // profile in PlayerProfile.
            PlayerProfile = own;
            Save();
            success?.Invoke(own);
        }, error);

    public void FetchPublicPlayerProfiles(
        IReadOnlyList<string> accountIds, Action<IReadOnlyDictionary<string, IPlayerProfile>>? success, Action<IPlatformError>? error) =>
        _cloudSaveClient.FetchPublicDocuments<PlayerProfile>(DocumentId, accountIds, documents =>
        {
            Dictionary<string, IPlayerProfile> profiles = [];
            foreach (ICloudSavePublicDocument<PlayerProfile> document in documents)
            {
                // Skips a document without an owner or without data. If an owner comes twice,
                // TryAdd keeps the first, where Add would throw.
                if (document is { AccountId: { } owner, Data: { } profile })
                    profiles.TryAdd(owner, profile);
            }
            success?.Invoke(profiles);
        }, error);

    public void PublishPlayerProfile(IPlayerProfile profile, Action<IPlayerProfile>? success, Action<IPlatformError>? error)
    {
        // Writes into the caller's own object, which is then kept without copying. What the caller
        // changes in it later shows in PlayerProfile at once, but reaches the preferences only
        // with the next Save.
        profile.AccountID = _identification.Player.AccountId;
        PlayerProfile = profile;
        Save();
        _cloudSaveClient.PublishPublicDocument(DocumentId, profile, _ => success?.Invoke(PlayerProfile), error);
    }

    /// <summary>A copy that can't be read counts as missing; the server still has the profile.</summary>
    public void Load()
    {
        if (_preferences.Text(_storageKey) is not { Length: > 0 } json)
            return;
        try
        {
            // The JSON text "null" deserializes to null without an exception, and then
            // PlayerProfile stays as it was.
            if (JsonSerializer.Deserialize<Copy>(json, PlatformJson.Options) is { } copy)
                PlayerProfile = new PlayerProfile { Name = copy.Name, AccountID = copy.Owner, Region = copy.Region, PictureURL = copy.PictureURL };
        }
        catch (JsonException damage)
        {
            Log.Warning($"The stored player profile can't be read: {damage.Message}");
        }
    }

    /// <summary>It reaches the disk with the game's next save.</summary>
    public void Save()
    {
        // Without a profile nothing is written, and a copy stored earlier stays.
        if (PlayerProfile is not { } own)
            return;
        // The order is that of Copy, with the account last. All four are strings, so the compiler
        // wouldn't notice a swap.
        var copy = new Copy(own.Name, own.Region, own.PictureURL, own.AccountID);
        _preferences.Set(_storageKey, JsonSerializer.Serialize(copy, PlatformJson.Options));
    }

    /// <summary>
    /// Fixes the names under which the copy is stored; after a renaming, copies already stored
    /// would lose that value.
    /// </summary>
    sealed record Copy(
        [property: JsonPropertyName("name")] string? Name,
        [property: JsonPropertyName("region")] string? Region,
        [property: JsonPropertyName("pictureURL")] string? PictureURL,
        [property: JsonPropertyName("accountId")] string? Owner);
}
