/*
 * Checks who the player, device and installation are taken to be, from the first start through
 * restarts, version changes, older data and damaged files. The platform reads its stored files
 * when it starts, so each test puts files, preferences or a replaced library in place before it
 * first touches Identification. Two files carry the state from one session to the next: one for
 * the player's ids, one for installs and sessions. Write and Read reach them through the same
 * Layer.Files that the platform is given.
 */
using System.Text;
using System.Text.Json.Nodes;
using Tessary.Platform.Account;
using Tessary.Platform.Desktop;
using Tessary.Platform.Utilities;

namespace Tessary.Platform.Tests.Core;

public sealed class IdentityTests : PlatformTest
{
    const string First = "aaaaaaaa-0000-4000-8000-000000000001";
    const string Second = "BBBBBBBB-0000-4000-8000-000000000002";
    const string PlayerFile = "player_data.json";
    const string InstallsFile = "platform_identification.json";

    IPlatformIdentification Identification => Platform.Identification;

    [Fact]
    public void Sessions_are_counted_and_only_a_new_version_is_a_new_install()
    {
        DateTime firstStart = Game.Now.UtcDateTime;
        (string account, string? device) = (Identification.Player.AccountId, Identification.DeviceId);
        Assert.Equal(("p1:production", true, false), (Identification.TenantId, Identification.IsFirstSession, Identification.IsReinstall));
        Assert.Equal(("1.20.0", "1.2.3", "45"), Versions(Identification.CurrentInstall));

        for (int session = 2; session <= 3; session++)
        {
            Game.Now += TimeSpan.FromDays(1);
            Restart();
            Assert.Equal((session, false), (Identification.SessionCount, Identification.IsReinstall));
            // PreviousSessionStartDate is compared with the first start in both rounds: in session
            // 3 the current start lies two days after it, not one.
            Assert.Equal((firstStart, Game.Now.UtcDateTime), (Identification.PreviousSessionStartDate, Identification.CurrentSessionStartDate));
        }

        Restart();
        // Changed after Restart but before Identification is used again, so the new start sees it.
        // A blank build number is replaced by a fixed text.
        Layer.Application = Layer.Application with { Version = "1.3.0", BuildNumber = " " };
        Assert.Equal((account, device, true), (Identification.Player.AccountId, Identification.DeviceId, Identification.IsReinstall));
        Assert.Equal(("1.20.0", "1.3.0", "build-number-not-available"), Versions(Identification.CurrentInstall));
        // The first install keeps its version and date; only the current one moves to 1.3.0.
        Assert.Equal(("1.2.3", firstStart), (Identification.FirstInstall.GameVersion, Identification.FirstInstall.GameInstallDate));

        static (string?, string?, string?) Versions(IInstallInfo install) => (install.PlatformVersion, install.GameVersion, install.GameBuildNumber);
    }

    /// <summary>
    /// A readable date from the old library becomes the first install date. An unreadable one gives
    /// way to the game's clock, which stands in 2030.
    /// </summary>
    [Theory]
    [InlineData("2020-05-06T07:00:00+02:00", 2020)]
    [InlineData("long ago", 2030)]
    public void A_device_that_an_older_version_has_named_begins_as_a_reinstall(string date, int year)
    {
        Layer.Replace<IPlatformLibrary>(new OldDevice(Layer, date));

        Assert.Equal(("old-id", true, year), (Identification.DeviceId, Identification.IsReinstall, Identification.FirstInstall.GameInstallDate.Year));
    }

    /// <summary>
    /// The older key wins if both are set, and its presence alone decides: a blank older id keeps a
    /// valid newer one from being used. The last row ends in a line break, which is enough for a
    /// refusal.
    /// </summary>
    [Theory]
    [InlineData(First, Second, First)]
    [InlineData(null, Second, Second)]
    [InlineData("  ", Second, null)]
    [InlineData("player-17", null, null)]
    [InlineData($"{First}\n", null, null)]
    public void An_older_id_is_adopted_only_if_the_services_would_accept_it(string? older, string? newer, string? adopted)
    {
        foreach ((string key, string? id) in new[] { ("KVR.Core.PlayerProfile.PlayerId", older), ("Tessary.PlayerProfile.PlayerId", newer) })
        {
            if (id != null)
                Game.Preferences.Set(key, id);
        }

        string account = Identification.Player.AccountId;

        Assert.True(UUIDValidator.IsValidUUID(account));
        // A refused id leads to a freshly made one that cannot be known here, so it is turned into
        // null to match the table.
        Assert.Equal(adopted, account is First or Second ? account : null);
    }

    [Fact]
    public void The_public_id_wins_over_the_account_id_and_ends_the_stored_account()
    {
        // The file names two different ids; First has to win as publicId and then be written back
        // under both names. The empty bannedUntil must not make the file unreadable.
        Write(PlayerFile, $$"""{"accountId":"{{Second}}","publicId":"{{First}}","bannedUntil":"","authenticationToken":"secret"}""");
        Write("platform_account_manager.json", "{}");

        Assert.Equal((First, "secret"), (Identification.Player.AccountId, Identification.Player.AuthenticationToken));
        Assert.Equal((First, First), ((string?)Read(PlayerFile)["accountId"], (string?)Read(PlayerFile)["publicId"]));
        Assert.False(Layer.Files.Exists(Path.Combine(StoragePath, "platform_account_manager.json")));
    }

    [Fact]
    public void A_login_changes_the_ids_in_the_file_and_leaves_the_token_out_of_it()
    {
        List<string> heard = [];
        Identification.PlayerUpdated += player => heard.Add(player.AccountId);
        // Taken before the login, to show below that the login changes publicId and leaves
        // privateId alone.
        string? privateId = (string?)Read(PlayerFile)["privateId"];

        ((IPlatformIdentificationInternal)Identification).UpdatePlayer(new PlayerAccount { Id = First, SecurityToken = "secret" });

        Assert.Equal([First], heard);
        Assert.Equal("secret", Identification.Player.AuthenticationToken);
        Assert.Equal((First, privateId), ((string?)Read(PlayerFile)["publicId"], (string?)Read(PlayerFile)["privateId"]));
        // The token lives in memory only. Neither file may hold it, nor may the text of
        // Identification, which could end up in a log.
        Assert.DoesNotContain("secret", $"{Read(PlayerFile)}{Read(InstallsFile)}{Identification}");
    }

    /// <summary>
    /// Two kinds of damage are told apart. An empty file, or sound JSON with an unusable id, is
    /// replaced without a trace. Content that does not parse or has the wrong shape is kept as
    /// ".unreadable" and brings a warning. The timestamp in the last row fits a 64-bit integer but
    /// lies beyond what a date can hold.
    /// </summary>
    [Theory]
    [InlineData(PlayerFile, "", false)]
    [InlineData(PlayerFile, """{"accountId":"abc"}""", false)]
    [InlineData(PlayerFile, """{"accountId":"aaaa""", true)]
    [InlineData(PlayerFile, """{"accountId":[7]}""", true)]
    [InlineData(PlayerFile, "null", true)]
    [InlineData(InstallsFile, "", false)]
    [InlineData(InstallsFile, "\0\0\0", true)]
    [InlineData(InstallsFile, """{"firstInstall":3}""", true)]
    [InlineData(InstallsFile, """{"lastSessionStartTimestamp":9000000000000000000}""", true)]
    public void A_torn_file_counts_as_missing_and_is_kept(string file, string content, bool isKept)
    {
        Write(file, content);

        Assert.True(UUIDValidator.IsValidUUID(Identification.Player.AccountId));
        // Holds for the rows about the player file as well, since no installs file exists there.
        Assert.True(Identification.IsFirstSession);
        Assert.Equal(isKept, Layer.Files.Exists(Path.Combine(StoragePath, $"{file}.unreadable")));
        Assert.Equal(isKept, HasLogged(LogLevel.Warning, "[Platform] "));
    }

    [Fact]
    public void A_folder_that_takes_no_files_leaves_the_platform_running_in_memory()
    {
        // A file where the folder should be makes each write below it fail, whatever rights the
        // test runs with.
        string obstacle = Path.GetTempFileName();
        try
        {
            Layer.Files = new DiskFiles(obstacle);

            Assert.True(Identification.IsFirstSession);
            Assert.True(HasLogged(LogLevel.Warning, "[Player] Failed to save data due to IO error: "));
            Assert.True(HasLogged(LogLevel.Warning, "[Identification] Identification will run in memory-only mode. No data will be stored."));
        }
        finally
        {
            File.Delete(obstacle);
        }
    }

    void Write(string file, string content) => Layer.Files.Write(Path.Combine(StoragePath, file), Encoding.UTF8.GetBytes(content));

    JsonNode Read(string file) => JsonNode.Parse(Layer.Files.Read(Path.Combine(StoragePath, file)))!;

    /// <summary>
    /// Stands in for a device on which an older version left an id and an install date.
    /// </summary>
    sealed class OldDevice(DesktopLayer layer, string date) : DesktopPlatformLibrary(layer, TimeProvider.System)
    {
        public override string LegacyDeviceId => "old-id";
        public override string LegacyFirstInstallDate => date;
    }
}
