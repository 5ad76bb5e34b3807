/*
 * Moves a tester's identity from the staging folder to production by reporting both sets of ids in
 * one analytics event. FindFormer reads the old ids, and Migrate takes them, reads the current
 * ones, sends the event and deletes the old folder. That folder is the only sign that work
 * remains: as long as it stands, a later start can try again. So each step reports failure by null
 * or false, and the deletion comes last.
 */
using System.Text.Json.Nodes;
using Tessary.Platform;
using Tessary.Platform.Desktop;

namespace Vantor.App;

/// <summary>
/// Builds for testers ran against staging. The first build for production reports, once, which new ids the old ones became,
/// and then removes the old folder. Whatever fails is logged and tried again at the next start.
/// </summary>
static class EnvironmentMigration
{
    const string Tag = "[EnvironmentMigration]";
    const PlatformEnvironment Former = PlatformEnvironment.Staging;

    public static EnvironmentData? FindFormer(PlatformEnvironment current) =>
        current == PlatformEnvironment.Production ? LoadEnvironmentData(Former) : null;

    /// <summary>
    /// The current environment's files must already be written when this is called, or the event is
    /// not sent and the old folder stays.
    /// </summary>
    public static void Migrate(EnvironmentData? former, PlatformEnvironment current)
    {
        if (former is null)
            Log.Info($"{Tag} Old environment {Former} data not found, no need to migrate.");
        else if (SendEnvironmentMigrationEvent(former, current))
            DeleteEnvironmentData(Former);
    }

    /// <summary>
    /// Gives, for example, "Staging-Data" inside the data folder, or null when the game has no data
    /// folder.
    /// </summary>
    static string? FolderOf(PlatformEnvironment environment) =>
        Game.Current.DataFolder is { } data ? Path.Combine(data, $"{environment}-Data") : null;

    static EnvironmentData? LoadEnvironmentData(PlatformEnvironment environment)
    {
        string? folder = FolderOf(environment);
        // Directory.Exists answers false for null too, so this also covers a game without a data
        // folder.
        if (!Directory.Exists(folder))
            return null;
        try
        {
            (JsonObject player, JsonObject identification) = (Read("player_data.json"), Read("platform_identification.json"));
            // A missing key gives null and ends in the error below, while a value that is not a
            // string throws and lands in the general catch.
            string? account = (string?)player["accountId"];
            string? install = (string?)identification["firstInstall"]?["gameInstallId"];
            if (!string.IsNullOrEmpty(account) && !string.IsNullOrEmpty(install))
                return new(environment, account, install);
            Log.Error($"{Tag} Account ID or FIU is null or empty for environment {environment}");
        }
        catch (FileNotFoundException error)
        {
            Log.Error($"{Tag} Data file not found for environment {environment}. {error}");
        }
        catch (Exception error)
        {
            Log.Error($"{Tag} Error loading environment data for environment {environment}. {error}");
        }
        return null;

        // Parse returns null for the JSON text "null" and another node type for a list or a plain
        // value. The cast turns these into null as well, so the callers above only ever see an
        // object.
        JsonObject Read(string file) => JsonNode.Parse(DesktopLayer.Current.Files.Read(Path.Combine(folder, file))) as JsonObject
            ?? throw new FormatException($"{file} holds no object.");
    }

    static bool SendEnvironmentMigrationEvent(EnvironmentData former, PlatformEnvironment environment)
    {
        Log.Info($"{Tag} Old environment data {former}");
        // Without a platform nothing can be reported, so the old folder has to stay.
        if (Main.Platform?.Analytics is not { } analytics)
            return false;
        if (LoadEnvironmentData(environment) is not { } current)
        {
            Log.Error($"{Tag} Failed to load new environment data for {environment}");
            return false;
        }
        Log.Info($"{Tag} New environment data {current}");
        // The prefixes keep the six keys apart, such as oldFIU and newFIU; equal keys would make
        // the constructor throw.
        var ids = new OrderedDictionary<string, string?>([.. Describe("old", former), .. Describe("new", current)]);
        try
        {
            analytics.SendEvent("EnvironmentMigration", ids);
        }
        catch (Exception error)
        {
            // Only an exception counts as a failure. A call that returns is taken as sent, and the
            // old folder is then deleted.
            Log.Error($"{Tag} Event not sent. {error}");
            return false;
        }
        Log.Info($"{Tag} Event sent.");
        return true;
    }

    static KeyValuePair<string, string?>[] Describe(string age, EnvironmentData data) =>
        [new($"{age}Environment", data.Environment.ToString()), new($"{age}AccountID", data.AccountID), new($"{age}FIU", data.FIU)];

    static void DeleteEnvironmentData(PlatformEnvironment environment)
    {
        try
        {
            if (FolderOf(environment) is { } folder && Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
            Log.Info($"{Tag} Old environment {environment} data has been removed.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The error stops here, so a folder that is locked or protected does not disturb the
            // start of the game.
            Log.Error($"{Tag} Error deleting environment data for environment {environment}. {error}");
        }
    }
}
