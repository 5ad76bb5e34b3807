/*
 * Checks how a platform is built, refused, disposed and built again. One built platform occupies a
 * process-wide slot until it is disposed or ResetState is called, so the tests dispose one before
 * they build the next. Each build reads what an earlier one left in the storage folder, which is
 * how session counts and player ids are followed from one build to another. Builder(), Platform,
 * Game, Layer and StoragePath come from PlatformTest.
 */
using Tessary.Platform.Logging;

namespace Tessary.Platform.Tests.Core;

public sealed class BuilderTests : PlatformTest
{
    [Fact]
    public void There_is_one_platform_at_a_time()
    {
        ITessaryPlatform first = Builder(logsIn: false).Build();

        Assert.Equal(
            "The Tessary Platform SDK can only be initialized once. Aborting Tessary Platform's initialization.",
            Assert.Throws<InvalidOperationException>(Builder().Build).Message);

        // Disposing frees the slot but leaves the stored data, so the next build counts session 2.
        first.Dispose();
        Assert.Equal(2, Builder(logsIn: false).Build().Identification.SessionCount);
        // The second platform was not disposed; ResetState alone has to clear the slot.
        TessaryPlatform.ResetState();
        Assert.False(TessaryPlatformBuilder.IsAlreadyBuilt);
    }

    [Fact]
    public void Misuse_is_refused_with_its_reason()
    {
        Assert.StartsWith("Tessary Platform cannot be built if 'TessaryPlatformOptions' is null. ", Refusal(() => new TessaryPlatformBuilder(null)));
        Assert.Contains("fields are null", Refusal(() => new TessaryPlatformBuilder(new TessaryPlatformOptions(projectId: null!))));
        Assert.Equal(
            "Invalid 'PlatformEnvironment'. Aborting Tessary Platform's initialization.",
            Refusal(() => new TessaryPlatformBuilder(new TessaryPlatformOptions("p", (PlatformEnvironment)6))));
        Assert.Equal(
            "Tessary Platform cannot be built with invalid account ID 'not-a-uuid'. Player account ID should have UUID format.",
            Refusal(() => Builder().WithPlayer("not-a-uuid").Build()));
        // Neither a refused constructor nor a Build that threw may leave the slot taken.
        Assert.False(TessaryPlatformBuilder.IsAlreadyBuilt);

        static string Refusal(Func<object> misuse) => Assert.ThrowsAny<Exception>(misuse).Message;
    }

    [Fact]
    public void A_build_that_fails_keeps_the_stored_player_and_leaves_room_for_another()
    {
        string own = Platform.Identification.Player.AccountId;
        Platform.Dispose();

        // Both failing builds follow a stored player. Had either one written its own player or
        // stayed registered, the last build would throw or show another id.
        Assert.Throws<InvalidOperationException>(Builder().WithPlayer("").Build);
        Assert.Throws<ArgumentException>(Builder().WithTelemetry(new() { AdditionalGlobalTags = { ["provider"] = "taken" } }).Build);

        Assert.Equal(own, Builder(logsIn: false).Build().Identification.Player.AccountId);
    }

    [Fact]
    public void A_given_player_replaces_the_stored_one_in_the_given_folder()
    {
        const string Given = "aaaaaaaa-0000-4000-8000-000000000001";
        Builder(logsIn: false).WithCustomStoragePath("elsewhere").Build().Dispose();
        Builder(logsIn: false).WithCustomStoragePath("elsewhere").WithPlayer("private", Given, "name").Build().Dispose();

        // This build names no player, so the id can only come from the folder. The first build had
        // stored another one there, which Given must have replaced.
        Assert.Equal(Given, Builder(logsIn: false).WithCustomStoragePath("elsewhere").Build().Identification.Player.AccountId);
        Assert.False(Layer.Files.Exists(Path.Combine(StoragePath, "player_data.json")));
    }

    [Fact]
    public void An_upload_without_a_project_leaves_the_log_local()
    {
        // The empty project id is expected to bring up this message, so it is allowed for
        // beforehand.
        Game.Tolerated = ["[Identification] Data verification failed."];

        new TessaryPlatformBuilder(new TessaryPlatformOptions(shouldSkipAuthentication: true, projectId: ""))
            .WithLoggerOptions(new(PlatformLogLevel.Info, new RemoteLoggerOptions(IsEnabled: true))).Build();

        Assert.True(HasLogged(LogLevel.Warning, "You attempted to create a logger instance with remote logging enabled"));
        Assert.True(HasLogged(LogLevel.Info, "[Platform] Finished building Platform instance"));
    }

    [Fact]
    public void Services_hear_of_frames_and_of_the_focus_and_the_device_is_read_again_on_return()
    {
        // One list for the three events, so that their order is checked too.
        List<string> heard = [];
        Platform.ApplicationEvents.OnApplicationUpdate += () => heard.Add("frame");
        Platform.ApplicationEvents.ApplicationEnteredBackground += () => heard.Add("away");
        Platform.ApplicationEvents.ApplicationEnteredForeground += () => heard.Add("back");

        Game.RunFrame();
        Game.HasFocus = false;
        Game.TimeZone = TimeZoneInfo.CreateCustomTimeZone("Far", new(-3, -30, 0), null, null);
        // The zone has already changed, but the old offset stands until the focus returns and the
        // device is read again.
        Assert.Equal("+00:00", Platform.DeviceInfo.Region.TimeZoneOffset);
        Game.HasFocus = true;

        Assert.Equal(["frame", "away", "back"], heard);
        Assert.Equal("-03:30", Platform.DeviceInfo.Region.TimeZoneOffset);
        Assert.Null(Platform.DeviceInfo.System.Android);
    }
}
