using System.Globalization;
using System.Text.Json.Nodes;
using Tessary.Persistency;
using Tessary.Platform.Account;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Identity;

/// <summary>Who plays on this install: read from his file, taken over from an older version, or made anew.</summary>
public sealed class PlatformPlayer : IPlatformPlayer, IPlatformPrivatePlayer
{
    public const string FileName = "player_data.json";

    static readonly string[] LegacyKeys = ["KVR.Core.PlayerProfile.PlayerId", "Tessary.PlayerProfile.PlayerId"];

    readonly IFileSaver _fileSaver;

    /// <param name="accountId">The id of a new identity; without it one is found or made.</param>
    /// <param name="accountPersistence">The stored account. It says who plays if his file doesn't, and is deleted when he takes another id.</param>
    public PlatformPlayer(
        string? accountId, string? persistentStoragePath, bool shouldCheckForCachedInformation, IFilePersistency? accountPersistence,
        IFileSaver? fileSaver = null, IIdGenerator? idGenerator = null, IPlayerPrefsProvider? playerPrefsProvider = null)
    {
        _fileSaver = fileSaver ?? new FileSaver(FileName, persistentStoragePath ?? PlatformIdentificationOptions.DefaultStoragePath);
        if (shouldCheckForCachedInformation && TryRestore(accountPersistence))
            return;

        idGenerator ??= new GuidGenerator();
        Name = new PlayerAndroidBinding().PlayerName;
        PrivatePlayerId = idGenerator.GenerateId();
        AccountId = accountId ?? IdIn(accountPersistence) ?? GeneratePublicPlayerId(idGenerator, playerPrefsProvider ?? new PlayerPrefsProvider());
        Save();
    }

    public string? Name { get; private set; }
    public string? PrivatePlayerId { get; private set; }
    public string PublicPlayerId => AccountId;
    public string AccountId { get; private set; } = "";
    public string? AuthenticationToken { get; private set; }
    public DateTime BannedUntil { get; private set; }
    public string? BanReason { get; private set; }

    /// <summary>The id under the first of the older keys that exists. One that no service would accept is passed over for a new one.</summary>
    public static string GeneratePublicPlayerId(IIdGenerator idGenerator, IPlayerPrefsProvider playerPrefs)
    {
        string? legacy = LegacyKeys.FirstOrDefault(playerPrefs.HasKey) is { } key ? playerPrefs.GetString(key) : null;
        return UUIDValidator.IsValidUUID(legacy) ? legacy : idGenerator.GenerateId();
    }

    public static bool VerifyPlayerData(IPlatformPlayer player)
    {
        if (!string.IsNullOrEmpty(player.AccountId))
            return true;
        Log.Info("[Player] Error when loading data: Player AccountId is null or empty");
        return false;
    }

    public void UpdatePlayer(IPlayerAccount account)
    {
        (AccountId, BannedUntil, BanReason, AuthenticationToken) = (account.Id, account.BannedUntil, account.BanReason, account.SecurityToken);
        Save();
    }

    public void Save()
    {
        try
        {
            _fileSaver.Write(StoredPlayer.Of(this)!.ToJsonString());
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Log.Warning($"[Player] Failed to save data due to IO error: {error.Message}");
        }
    }

    /// <summary>The text of the file, unless it is missing or empty.</summary>
    public string? Fetch() => _fileSaver.Exists() && _fileSaver.Read() is { Length: > 0 } text ? text : null;

    public override string ToString() => $"PlatformPlayer: AccountId={AccountId}";

    /// <summary>With a new id the player would lose his account.</summary>
    static string? IdIn(IFilePersistency? accountPersistence) =>
        accountPersistence?.Read<PlayerAccount>() is { Id: var id } && UUIDValidator.IsValidUUID(id) ? id : null;

    /// <summary>Whether the file has settled who plays.</summary>
    bool TryRestore(IFilePersistency? accountPersistence)
    {
        if (!TryLoad(out string? publicId))
        {
            Log.Info("[Player] No data found on storage. Generating new player data.");
            return false;
        }
        if (!VerifyPlayerData(this))
        {
            Log.Error("[Player] Data verification failed.");
            return false;
        }
        if (!string.IsNullOrWhiteSpace(publicId) && publicId != AccountId)
        {
            AccountId = publicId;
            accountPersistence?.Delete();
            Save();
        }
        if (UUIDValidator.IsValidUUID(AccountId))
            return true;
        Log.Info("[Player] Cached AccountID is not UUID-compliant, ignoring cache");
        return false;
    }

    bool TryLoad(out string? publicId)
    {
        publicId = null;
        try
        {
            if (Fetch() is not { } text)
                return false;
            JsonObject stored = StoredPlayer.Parse(text);
            (Name, AccountId, PrivatePlayerId, publicId, BanReason, AuthenticationToken) =
                (Text("name"), Text("accountId") ?? "", Text("privateId"), Text("publicId"), Text("banReason"), Text("authenticationToken"));
            if (DateTime.TryParse(stored["bannedUntil"]?.ToString(), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out DateTime until))
                BannedUntil = until;
            return true;

            string? Text(string key) => (string?)stored[key];
        }
        catch (Exception error)
        {
            _fileSaver.Discard(error);
            return false;
        }
    }
}
