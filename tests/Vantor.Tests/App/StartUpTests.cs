/*
 * Runs the game's real start-up steps without a screen and checks where they lead: the first
 * scene, the saved hero, the platform and its accounts, and the log. Each test goes through Start,
 * which swaps the scenes behind the menu for empty ones and points the game at the test's own data
 * folder. Saves, preferences and ids pass from one start to the next through that folder, so a
 * game has to be disposed before the next start reads what it left. SaveAHero and WriteIds prepare
 * the folder for starts that are not the first.
 */
using KVR;
using Loopback;
using Tessary.Platform;
using Tessary.Platform.Account;
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.Hero;
using Vantor.Tests.Notifications;

namespace Vantor.Tests.App;

public sealed class StartUpTests : IDisposable
{
    /// <summary>
    /// Scenes that a start can end in. Start replaces them with empty ones, so a test sees only the
    /// name of the scene that was chosen.
    /// </summary>
    static readonly string[] Destinations = ["IntroScene", "AvatarSelection", "City"];

    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so starts within one case
    /// share this folder and separate cases do not.
    /// </summary>
    readonly TemporaryFolder _data = new();
    readonly Reports _reports = new();
    /// <summary>
    /// Collects the entries of all starts in one test, including the one inside SaveAHero, so
    /// counts of faults cover the preparation too.
    /// </summary>
    readonly List<LogEntry> _log = [];

    static AuthenticationStatus LoginStatus => ((IPlatformAccountManagerInternal)Main.Platform!.Account).AuthenticationStatus;

    public void Dispose() => _data.Dispose();

    [Fact]
    public void A_first_start_fills_the_bar_holds_it_and_opens_the_intro()
    {
        using HeadlessGame game = Start();
        // The bar belongs to the loading scene, so one frame has to run before it can be found.
        game.RunFrame();
        Bar bar = game.Scenes.Current.Find<Bar>()!;
        List<float> fills = [];

        // The condition also takes the samples: it notes the bar before it looks at the scene's
        // name, so the frame that opens the intro is sampled as well.
        game.RunUntil(() =>
        {
            fills.Add(bar.Value);
            return game.Scenes.Current.Name == "IntroScene";
        });

        // Expects 0/31, 1/31 and so on up to 30/31, then 1, which makes 32 different values.
        // Distinct folds the frames in which the bar stands still.
        Assert.Equal([.. Enumerable.Range(0, 31).Select(step => step / 31f), 1], fills.Distinct());
        Assert.InRange(game.Time.Elapsed, 2.5, 2.7);
        Assert.Equal(1, PlayerState.CharacterData.SessionCount);
    }

    /// <summary>
    /// The town is asked about first: without it the intro comes even if an avatar has been chosen.
    /// With the town seen, a missing avatar leads to AvatarSelection, and only both together lead
    /// to the City.
    /// </summary>
    [Theory]
    [InlineData(false, true, "IntroScene")]
    [InlineData(true, false, "AvatarSelection")]
    [InlineData(true, true, "City")]
    public void A_later_start_goes_on_where_the_player_left(bool hasSeenTheTown, bool hasChosenAnAvatar, string scene)
    {
        SaveAHero(hero =>
        {
            if (hasSeenTheTown)
                hero.MarkFirstLaunchComplete();
            if (hasChosenAnAvatar)
                hero.SelectAvatar(3);
        });

        using HeadlessGame game = Start();
        // Three seconds are enough, as the first test puts the change of scene between 2.5 and 2.7
        // seconds.
        game.Run(3);

        Assert.Equal(scene, game.Scenes.Current.Name);
    }

    [Fact]
    public void Play_time_counts_whole_milliseconds_while_the_player_is_there()
    {
        using HeadlessGame game = Start();
        game.Run(3);
        long before = PlayerState.CharacterData.TimeSpentInGameMillis;

        // Each frame is cut to whole milliseconds by itself: 16.7 gives 16, 0.9 gives 0, and the
        // second without focus gives 0, so 16 in all. Carrying the fractions over would give 17.
        foreach ((float seconds, bool hasFocus) in new[] { (0.0167f, true), (0.0009f, true), (1, false) })
        {
            game.HasFocus = hasFocus;
            game.Frame(seconds);
        }

        Assert.Equal(16, PlayerState.CharacterData.TimeSpentInGameMillis - before);
    }

    [Fact]
    public void A_platform_that_cannot_be_built_does_not_cost_the_hero()
    {
        SaveAHero(hero => hero.AddCoins(77, "Test"));

        using HeadlessGame game = Start(_ => throw new InvalidDataException("damaged file"));
        // Names the messages that are expected here, one for the failed build and one for its
        // consequence. They match the two faults counted at the end.
        game.Tolerated = ["damaged file", "initialised before the platform was up"];
        game.Run(3);

        Assert.Null(Main.Platform);
        Assert.Equal(77, PlayerState.CharacterData.Coins);
        Assert.Equal("IntroScene", game.Scenes.Current.Name);
        Assert.Equal(2, _log.Count(entry => entry.IsFault));
    }

    /// <summary>
    /// The exception leaves Start itself, so there is no game to run and no loading screen to look
    /// at. The second start uses the shipped content on the same data folder, which shows that the
    /// coins survived.
    /// </summary>
    [Fact]
    public void Damaged_settings_of_the_platform_stop_the_start_and_leave_the_save_alone()
    {
        SaveAHero(hero => hero.AddCoins(77, "Test"));
        using var content = new TemporaryFolder();
        content.CopyTables();
        content.Write(PlatformSettings.FileName, "{}");

        Assert.Throws<BrokenContentException>(() => Start(content: content.Path));

        Assert.DoesNotContain(_log, entry => entry.IsFault);
        using HeadlessGame mended = Start();
        Assert.Equal(77, PlayerState.CharacterData.Coins);
    }

    /// <summary>
    /// Pairs each damaged file with the loader whose name must appear on the screen.
    /// </summary>
    [Theory]
    [InlineData("GameData/stories - main.csv", "StoryRecord")]
    [InlineData("GameData/progress_challenges - main.csv", "ProgressChallengeRecord")]
    [InlineData("GameData/item_specs - Bow.csv", "ItemFactory")]
    [InlineData("Tuning/QuestTweakable.json", "QuestTweakable")]
    [InlineData("BuildingSets.json", "BuildingSet")]
    public void Broken_content_is_named_on_the_loading_screen_and_leaves_the_save_alone(string file, string loader)
    {
        SaveAHero(hero => hero.AddCoins(77, "Test"));
        using var content = new TemporaryFolder();
        content.CopyTables();
        // The same text breaks both formats: as a table it has a quote that is never closed, and
        // as JSON it is invalid from its first letter.
        content.Write(file, "a,b\n\"1,2");

        // The block ends the broken run before the mended one starts, so its exit must not
        // overwrite the save either.
        using (HeadlessGame game = Start(content: content.Path))
        {
            game.Tolerated = ["No hero could be loaded", $"Loading {loader} failed"];
            // Four seconds is longer than a sound start needs, so still being in the first scene
            // means that the start was held there.
            game.Run(4);

            Assert.Equal(StartMain.SceneName, game.Scenes.Current.Name);
            Assert.Contains(game.Scenes.Current.FindAll<Label>(), label => label.Text.Contains(loader));
        }

        using HeadlessGame mended = Start();
        Assert.Equal(77, PlayerState.CharacterData.Coins);
    }

    [Fact]
    public void A_save_of_another_version_shows_what_is_new_once()
    {
        SaveAHero(_ => { });
        // Winds the stored version back by one after a hero has been saved. The list below calls
        // ShowsNews from left to right, so the first later start shows the popup and the second no
        // longer does.
        using (HeadlessGame older = Start())
            older.Preferences.Set($"{StartUp.SaveKeyPrefix}_version", PlayerState.CurrentVersion - 1);

        Assert.Equal([true, false], [ShowsNews(), ShowsNews()]);

        bool ShowsNews()
        {
            using HeadlessGame game = Start();
            game.RunFrame();
            return game.World.Find<News>() != null;
        }
    }

    [Fact]
    public void The_ids_of_staging_are_reported_once_and_then_removed()
    {
        // Leaves ids of another environment in the data folder, as if the game had last run
        // against Staging.
        WriteIds("Staging", "old");

        Start().Dispose();
        using HeadlessGame second = Start();
        IPlatformIdentification now = Main.Platform!.Identification;

        // Single fails on no event as well as on two, so the second start must not report the move
        // again.
        Assert.Equal(
            "oldEnvironment=Staging oldAccountID=old oldFIU=old-install "
            + $"newEnvironment=Production newAccountID={now.Player.AccountId} newFIU={now.DeviceId}",
            _reports.Events.Single(sent => sent.Name == "EnvironmentMigration").Properties);
        Assert.False(Directory.Exists(_data.Locate("Staging-Data")));
    }

    /// <summary>
    /// The first three cases spoil the old account file in different ways. The last leaves it
    /// valid, so the migration gets as far as the new ids and fails there.
    /// </summary>
    [Theory]
    [InlineData("""{"accountId":""}""", "null or empty")]
    [InlineData("null", "Error loading")]
    [InlineData("""{"accountId":7}""", "Error loading")]
    [InlineData("""{"accountId":"old"}""", "Failed to load new")]
    public void A_migration_that_fails_keeps_the_old_folder(string player, string error)
    {
        WriteIds("Staging", "old");
        // Overwrites only the account file that WriteIds has just made; the old install id stays
        // readable.
        _data.Write("Staging-Data/player_data.json", player);

        using HeadlessGame game = Start(environment => GamePlatform.Builder(environment).WithCustomStoragePath(_data.Locate("Elsewhere")).Build());
        game.Tolerated = [error];

        // No frame has run yet, so the fault must have been logged by the time Start returned.
        // Being the only one, it also shows that a bad old file is not followed by a second
        // complaint about the new ids.
        Assert.Contains(error, Assert.Single(_log, entry => entry.IsFault).Text);
        Assert.DoesNotContain(_reports.Events, sent => sent.Name == "EnvironmentMigration");
        Assert.True(Directory.Exists(_data.Locate("Staging-Data")));
    }

    [Fact]
    public void Permission_for_reminders_is_asked_only_on_the_first_start()
    {
        // One phone serves both starts, so its count adds up over them.
        var phone = new Phone();

        for (int start = 0; start < 2; start++)
        {
            Start(environment =>
            {
                phone.Install();
                return GamePlatform.Build(environment);
            }).Dispose();
        }

        Assert.Equal(1, phone.PermissionRequests);
    }

    [Fact]
    public void As_shipped_the_game_stays_offline_and_has_nothing_to_complain_of()
    {
        // The block closes the game before the log is checked, so warnings written on the way out
        // count too.
        using (HeadlessGame game = Start())
        {
            game.Run(seconds: 90);
            game.HasFocus = false;
            game.HasFocus = true;

            Assert.False(DesktopLayer.Current.Http.HasBeenOnline);
            Assert.NotEqual(AuthenticationStatus.Authenticated, LoginStatus);
        }

        Assert.DoesNotContain(_log, entry => entry is { Level: >= LogLevel.Warning, IsExpected: false });
        Assert.Contains("\"event SessionStart\"", File.ReadAllText(_data.Locate(LocalLog.FileName)));
    }

    [Fact]
    public void With_a_server_in_the_settings_the_first_start_creates_the_account_and_the_second_logs_in_to_it()
    {
        using var server = new WebServer();
        IReadOnlyDictionary<string, string> tokens = server.ServeAccounts();

        // The elements are evaluated in order: the first LogIn has an empty data folder and
        // creates the account, the second finds that account and authenticates.
        string[] ids = [LogIn(), LogIn()];

        Assert.Equal(["POST accounts.test/accounts", "POST accounts.test/accounts:authenticate"], server.Requests.Select(sent => sent.ToString()));
        Assert.All(ids, id => Assert.Equal(tokens.Keys.Single(), id));
        // The token may appear neither in the collected entries nor in the log file on disk.
        Assert.DoesNotContain(tokens.Values.Single(), string.Join('\n', _log) + File.ReadAllText(_data.Locate(LocalLog.FileName)));

        string LogIn()
        {
            using HeadlessGame game = Start(environment =>
            {
                // Attached inside the builder, so that the server is in place before the platform
                // is built and sends its first request.
                server.Attach();
                return GamePlatform.Build(environment);
            });
            game.Await(() => LoginStatus == AuthenticationStatus.Authenticated);
            return Main.Platform!.Identification.Player.AccountId;
        }
    }

    [Fact]
    public void The_application_clock_starts_with_the_first_scene_and_outlives_it()
    {
        using HeadlessGame game = Start();
        // Start alone runs no frame, so the clock must not be valid yet.
        Assert.False(AppDateTime.IsValid);

        game.RunFrame();
        Assert.True(AppDateTime.IsValid);

        game.Run(3);
        Assert.Equal("Persistent/KVR.AppDateTime", game.World.Find<AppDateTime>()!.Object.Path);
    }

    [Fact]
    public void A_silent_server_holds_up_neither_the_start_nor_the_exit()
    {
        // Disposal runs in reverse order of declaration, so the game exits while the server still
        // owes its answer.
        using var server = new WebServer();
        server.On("POST", WebAnswer.Never);
        using HeadlessGame game = Start(environment =>
        {
            server.Attach();
            return GamePlatform.Build(environment);
        });

        // Waits until the request is really under way; otherwise the run below could pass without
        // the server ever being asked.
        game.Await(() => server.Requests.Count == 1);
        game.Run(2.7f);

        Assert.Equal("IntroScene", game.Scenes.Current.Name);
    }

    /// <summary>
    /// An empty file, one cut off in the middle, and valid JSON of the wrong shape.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":[")]
    [InlineData("[[7]]")]
    public void No_torn_file_of_the_platform_stops_the_start(string content)
    {
        string[] files =
        [
            "ScheduledNotifications.json", "Production-Data/player_data.json", "Production-Data/platform_identification.json",
            "Production-Data/platform_account_manager.json", "Production-Data/platform_dummy_provider.json",
        ];
        // Lets the platform write its own files first, so that the search below also finds the
        // notification files it has named itself. Union keeps a name that is in both lists from
        // being written twice.
        Start().Dispose();
        foreach (string file in files.Union(Directory.GetFiles(_data.Path, "*otification*.json").Select(path => Path.GetFileName(path))))
            _data.Write(file, content);

        using HeadlessGame game = Start();
        game.Run(3);

        Assert.Equal("IntroScene", game.Scenes.Current.Name);
        Assert.NotNull(Main.Platform?.NotificationCenter);
    }

    /// <summary>The real start, with empty scenes in place of those that the menu leads to.</summary>
    HeadlessGame Start(Func<PlatformEnvironment, ITessaryPlatform>? buildPlatform = null, string? content = null)
    {
        // A copy, because the setup is shared by all tests and must keep its real scenes.
        var scenes = new Dictionary<string, Action<Scene>>(VantorGame.Setup.Scenes);
        foreach (string name in Destinations)
            scenes[name] = _ => { };
        // Listening comes before the steps of the start, so that events sent during those steps
        // are recorded.
        return Game.Headless(VantorGame.Setup with
        {
            Scenes = scenes,
            Templates = new Dictionary<string, Template> { ["WhatsNewPopup"] = new Template<News>("News", _ => { }) },
            Start = [_ => _reports.Listen(), .. new StartUp(new LogMonitoring(), buildPlatform ?? GamePlatform.Build).Steps],
            ContentFolder = content ?? VantorGame.Setup.ContentFolder,
            DataFolder = _data.Path,
            LogSinks = [_log.Add],
        });
    }

    /// <summary>
    /// Runs a complete start of its own, since the hero exists only after it, and closes the game
    /// again. The caller's next Start is therefore a later start on the same save.
    /// </summary>
    void SaveAHero(Action<CharacterData> change)
    {
        using HeadlessGame game = Start();
        change(PlayerState.CharacterData);
        PlayerState.SaveState();
    }

    void WriteIds(string environment, string account)
    {
        _data.Write($"{environment}-Data/player_data.json", $$"""{"accountId":"{{account}}"}""");
        // The blank between the last two braces is needed: with two dollar signs, a pair of braces
        // marks an inserted value.
        _data.Write($"{environment}-Data/platform_identification.json", $$"""{"firstInstall": {"gameInstallId":"{{account}}-install"} }""");
    }

    /// <summary>
    /// Takes the place of the real popup's content, so that a test can find it by its type.
    /// </summary>
    sealed class News : Component;
}
