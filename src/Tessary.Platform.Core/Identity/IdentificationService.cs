using System.Text.Json.Nodes;
using Tessary.Persistency;

namespace Tessary.Platform.Identity;

/// <summary>Keeps installs and sessions as one JSON object.</summary>
public sealed class IdentificationService(IFileSaver fileSaver) : IIdentificationService
{
    public IdentificationService(string fileName, string folder) : this(new FileSaver(fileName, folder)) { }

    public bool StoreIdentificationData(PlatformIdentification identification)
    {
        InstallHistory history = identification.History;
        var stored = new JsonObject
        {
            ["player"] = null,
            ["deviceId"] = "",
            ["currentInstall"] = Write(history.CurrentInstall),
            ["firstInstall"] = Write(history.FirstInstall),
            ["sessionCount"] = history.SessionCount,
            ["lastSessionStartTimestamp"] = history.LastSessionStartTimestamp,
        };
        try
        {
            fileSaver.Write(stored.ToJsonString());
            return true;
        }
        catch (Exception error) when (SafeFile.IsDiskTrouble(error))
        {
            Log.Warning($"[Identification] Failed to save data due to IO error: {error.Message}");
            return false;
        }
    }

    public string? FetchIdentificationData()
    {
        try
        {
            if (!fileSaver.Exists() || fileSaver.Read() is not { Length: > 0 } text)
                return null;
            Read(text, player: null);   // only to see that it can be read
            return text;
        }
        catch (Exception error)
        {
            fileSaver.Discard(error);
            return null;
        }
    }

    public void LoadIdentificationData(string text, PlatformIdentification identification) =>
        identification.History = Read(text, identification.Player);

    public bool VerifyIdentificationData(IPlatformIdentification identification)
    {
        List<string> failures = identification.Player is null ? ["Player is null"] : [];
        (string Name, string? Value)[] ids =
        [
            ("DeviceId", identification.DeviceId), ("AdId", identification.AdId), ("BundleId", identification.BundleId),
            ("GameTokenId", identification.GameTokenId), ("TenantId", identification.TenantId),
        ];
        failures.AddRange(ids.Where(id => string.IsNullOrEmpty(id.Value)).Select(id => $"{id.Name} is null or empty"));
        if (failures.Count > 0)
            Log.Info($"[Identification] Error when loading data: {string.Join(", ", failures)}");
        return failures.Count == 0;
    }

    static JsonObject Write(InstallInfo install) => new()
    {
        ["player"] = StoredPlayer.Of(install.Player),
        ["platformVersion"] = install.PlatformVersion,
        ["gameVersion"] = install.GameVersion,
        ["gameBuildNumber"] = install.GameBuildNumber,
        ["gameInstallId"] = install.GameInstallId,
        ["gameInstallTimestamp"] = install.GameInstallTimestamp,
    };

    /// <summary>The players in the file aren't read back: his own file says who he is.</summary>
    static InstallHistory Read(string text, IPlatformPlayer? player)
    {
        JsonObject stored = StoredPlayer.Parse(text);
        return new(
            Install(stored["currentInstall"]), Install(stored["firstInstall"]),
            (long?)stored["sessionCount"] ?? 0, Timestamp(stored["lastSessionStartTimestamp"]));

        InstallInfo Install(JsonNode? node) => new(
            player, (string?)node?["platformVersion"], (string?)node?["gameVersion"], (string?)node?["gameBuildNumber"],
            (string?)node?["gameInstallId"], Timestamp(node?["gameInstallTimestamp"]));
    }

    /// <summary>Throws for a time outside the calendar.</summary>
    static long Timestamp(JsonNode? node) => DateTimeOffset.FromUnixTimeSeconds((long?)node ?? 0).ToUnixTimeSeconds();
}
