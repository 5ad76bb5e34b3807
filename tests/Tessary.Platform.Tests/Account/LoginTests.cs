/*
 * Runs the account manager against a scripted account server, from the first login to later
 * starts, refusals, unusable answers, damaged files and throwing listeners. A test logs in through
 * LogIn, the Manager or the automatic login of a built platform, then compares the outcome with
 * what the server was sent, what the account file holds and what was counted or logged. Restart
 * separates two logins where the second must rely on stored state. The order matters: ids and
 * files are read or prepared before the login that may replace them.
 */
using System.Text;
using Tessary.Platform.Account;

namespace Tessary.Platform.Tests.Account;

public sealed class LoginTests : AccountTest
{
    [Fact]
    public void The_first_start_creates_the_account_and_the_next_authenticates_it()
    {
        string id = Start().Player!.AccountId;
        Assert.Equal(["p1:production", id, Tokens[id]], IdentityHeaders());
        Assert.Equal(["1 created accounts"], TakeCounts());

        Restart();
        // Raised between the two starts, so the 2.0.0 found in the stored account below can only
        // have been written by the authentication, not by the creation.
        Layer.Application = Layer.Application with { Version = "2.0.0" };
        Assert.Equal(id, Start().Player!.AccountId);
        Assert.Equal(["p1:production", id, Tokens[id]], IdentityHeaders());
        Assert.Equal(["1 authenticated accounts"], TakeCounts());
        Assert.Equal("2.0.0", Stored.AccountData!.ClientVersion);
        // Filtered by host, so that only the requests to the account service are compared. The
        // order proves that the second start did not create an account again.
        Assert.Equal(["/accounts", "/accounts:authenticate"], Server.Requests.Where(sent => sent.Host == "accounts.test").Select(sent => sent.Path));
        Assert.DoesNotContain(Logged, entry => entry.Text.Contains(Tokens[id]));

        // Uses the login that the built platform starts by itself, so the answer comes through the
        // handler given to the builder and not through a callback of the Manager.
        IPlatformAuthenticationResult Start() => Game.Answer<IPlatformAuthenticationResult>(done =>
            Platform = (TessaryPlatform)Builder().WithAuthenticationResultHandler((_, result) => done(result)).Build());
    }

    [Fact]
    public void Whoever_closes_the_game_during_his_first_login_gets_another_account_at_the_next_start()
    {
        Manager.CreateOrAuthenticate();
        // Tokens fills on the server's side, so this waits until the account exists there while
        // the game has not yet learned its id or token.
        Assert.True(SpinWait.SpinUntil(() => Tokens.Count == 1, TimeSpan.FromMinutes(1)));   // no frame takes the answer
        Restart();

        // The earlier answer was never stored, so this login has no account to authenticate. The
        // id it brings must be the one that the next start authenticates.
        string id = LogIn().Player!.AccountId;
        Restart();

        Assert.Equal(id, LogIn().Player!.AccountId);
        Assert.Equal(["p1:production", id, Tokens[id]], IdentityHeaders());
    }

    [Fact]
    public void The_service_is_told_of_the_computer_and_the_file_keeps_its_answer_without_the_ban()
    {
        // The answer names another id and tenant than the request proposes, and adds a ban, which
        // shows what the client adopts and what it drops.
        Server.Script(WebAnswer.Json(new
        {
            account = new { tenantId = "t", id = OtherId, securityToken = "s", bannedUntil = "2090-01-01T00:00:00Z", banReason = "spam" },
        }));
        (string proposed, var device) = (OwnId, Platform.DeviceInfo);

        Assert.Equal(OtherId, LogIn().Player!.AccountId);

        // The text is wrapped only for reading: ReplaceLineEndings joins it to one line, so the
        // comparison is exact down to the order of the fields. The version is interpolated without
        // quotes around it, because PlatformJson.Write already yields a JSON value.
        Assert.Equal($$$"""
            {"tenantId":"p1:production","id":"{{{proposed}}}","accountData":{"fiu":"{{{Platform.Identification.DeviceId}}}",
            "bundleId":"com.example.test","platform":"{{{device.System.Platform.ToString().ToLowerInvariant()}}}","buildNumber":"45",
            "deviceType":"Desktop","clientVersion":"1.2.3","language":"{{{device.Region.LanguageCode}}}",
            "osVersion":{{{Encoding.UTF8.GetString(PlatformJson.Write(device.System.Version))}}},"region":"{{{device.Region.CountryCode}}}"}}
            """.ReplaceLineEndings(""), Server.Requests.Single().Text);
        // Although the answer had a ban date and a reason, the file holds the default date and
        // null. The answer had no accountData, so its fields are stored as null instead of those
        // that were sent.
        Assert.Equal($$$"""
            {"tenantId":"t","id":"{{{OtherId}}}","securityToken":"s","bannedUntil":"0001-01-01T00:00:00","banReason":null,
            "lastLogin":"0001-01-01T00:00:00","createdAt":"0001-01-01T00:00:00","updatedAt":"0001-01-01T00:00:00","accountData":{"fiu":null,
            "bundleId":null,"platform":null,"buildNumber":null,"deviceType":null,"clientVersion":null,"language":null,"osVersion":null,"region":null}}
            """.ReplaceLineEndings(""), Encoding.UTF8.GetString(Layer.Files.Read(AccountFile)));
    }

    [Fact]
    public void The_callback_comes_before_the_status_changes_and_a_second_login_sends_nothing()
    {
        // Each entry records the status at the moment of the call. The event is subscribed first
        // and still heard second, so the order comes from the manager.
        List<string> heard = [];
        Manager.OnAuthenticated += () => heard.Add($"event {Manager.AuthenticationStatus}");
        Manager.CreateOrAuthenticate(_ => heard.Add($"callback {Manager.AuthenticationStatus}"));
        Game.Await(() => heard.Count == 2);

        // No frame runs between this call and the assertion, so a login that is already done must
        // answer within the call itself.
        Manager.CreateOrAuthenticate(result => heard.Add($"again {result.Player!.AccountId}"));

        Assert.Equal(["callback Authenticating", "event Authenticated", $"again {OwnId}"], heard);
        Assert.Single(Server.Requests);
    }

    /// <summary>
    /// The second number counts the requests in total: 500 gives the first try and one more, 403
    /// ends after the first.
    /// </summary>
    [Theory]
    [InlineData(500, 2)]
    [InlineData(403, 1)]
    public void Only_a_servers_own_failure_is_tried_once_more(int status, int attempts)
    {
        // Holds for the repeated request too. An answer passed to Script is used up by one
        // request, as the refused authentication further down relies on.
        Server.On("POST", new WebAnswer(status));
        IPlatformAccountError? announced = null;
        Manager.OnFailedToAuthenticate += error => announced = error;

        IPlatformAuthenticationResult result = LogIn();

        Assert.Equal((null, status, $"ProtocolError ({status})"), (result.Player, result.Error!.Code, result.Error.Message));
        Assert.Same(result.Error, announced);
        Assert.Equal((attempts, AuthenticationStatus.Unauthenticated), (Server.Requests.Count, Manager.AuthenticationStatus));
        // One failed login counts once, even when it took two requests.
        Assert.Equal(["1 account creation failures"], TakeCounts());
    }

    /// <summary>
    /// The server answers 200 in these cases, so the error arises from the body alone: no account,
    /// an id that is empty or null, or an id that contains a path. The 500 asserted below is
    /// therefore the client's own code.
    /// </summary>
    [Theory]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("""{"account":{"id":""}}""")]
    [InlineData("""{"account":{"id":null}}""")]
    [InlineData("""{"account":{"id":"../admin"}}""")]
    public void An_answer_without_a_usable_account_changes_nothing(string body)
    {
        Server.Script(new WebAnswer(200, body));
        // Kept to show afterwards that the rejected answer did not replace the id of the device.
        string id = OwnId;

        IPlatformAccountError error = LogIn().Error!;

        Assert.Equal((500, "Failed to deserialize server response. Account was not persisted."), (error.Code, error.Message));
        Assert.Equal((id, null, false), (OwnId, Manager.Account, Layer.Files.Exists(AccountFile)));
    }

    /// <summary>
    /// In turn: well-formed JSON whose id is not the device's own, JSON cut off in the middle, and
    /// an empty file.
    /// </summary>
    [Theory]
    [InlineData($$"""{"id":"{{OtherId}}","securityToken":"foreign"}""")]
    [InlineData("""{"id":"0f0e""")]
    [InlineData("")]
    public void A_file_that_is_torn_or_somebody_elses_is_gone_before_a_new_account_is_asked_for(string file)
    {
        string own = OwnId;
        WriteFile(AccountFile, file);

        Manager.CreateOrAuthenticate();

        // Checked before any frame runs, so the file must be deleted within the call, ahead of the
        // server's answer. The new account then gets the device's own id.
        Assert.False(Layer.Files.Exists(AccountFile));
        Game.Await(() => Manager.Account is not null);
        Assert.Equal((own, Tokens[own]), (Stored.Id, Stored.SecurityToken));
    }

    /// <summary>
    /// The null case stands for a missing file: the test deletes it instead of writing to it.
    /// </summary>
    [Theory]
    [InlineData("\0\0\0")]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{"accountId":"abc"}""")]
    [InlineData(null)]
    public void A_player_file_that_gives_no_id_costs_nobody_his_account(string? file)
    {
        string id = LogIn().Player!.AccountId, path = Path.Combine(StoragePath, "player_data.json");
        Restart();
        Game.Tolerated = ["[Player] Data verification failed."];
        // A second place that names a player, with a different id. The login must still return the
        // id of the stored account, and the single token shows that the server created no other.
        Game.Preferences.Set("Tessary.PlayerProfile.PlayerId", OtherId);
        if (file is null)
            Layer.Files.Delete(path);
        else
            WriteFile(path, file);

        Assert.Equal(id, LogIn().Player!.AccountId);
        Assert.Single(Tokens);
    }

    [Theory]
    [InlineData(200, "1 created accounts")]
    [InlineData(403, "1 account creation failures")]
    public void A_listener_that_throws_keeps_nobody_else_waiting(int status, string count)
    {
        if (status != 200)
            Server.On("POST", new WebAnswer(status));
        Game.Tolerated = ["Deaf"];
        List<string> heard = [];
        // Built without the automatic login, so that the listeners are attached before the login
        // begins.
        Platform = (TessaryPlatform)Builder(logsIn: false).Build();
        // The throwing listeners are subscribed ahead of the recording ones. Invoking such an
        // event as one delegate would stop at the first exception, and the later listener would
        // hear nothing.
        Platform.Identification.PlayerUpdated += _ => Throw();
        Manager.OnAuthenticated += Throw;
        Manager.OnFailedToAuthenticate += _ => Throw();
        Manager.OnAuthenticated += () => heard.Add("in");
        Manager.OnFailedToAuthenticate += _ => heard.Add("out");

        Manager.CreateOrAuthenticate(_ =>
        {
            // Recorded before it throws, so the callback still counts as heard.
            heard.Add("callback");
            Throw();
        });
        Game.Await(() => heard.Count == 2);

        Assert.Equal(["callback", status == 200 ? "in" : "out"], heard);
        Assert.Equal([count], TakeCounts());

        static void Throw() => throw new InvalidOperationException("Deaf");
    }

    [Fact]
    public void A_handler_of_the_automatic_login_that_throws_keeps_the_services_behind_it_from_nothing()
    {
        Game.Tolerated = ["Deaf"];
        bool isHeard = false;

        // The first handler throws and only the second sets the flag, so the wait below ends only
        // if the handlers are called independently of each other.
        Builder().WithAuthenticationResultHandler((_, _) => throw new InvalidOperationException("Deaf"))
            .WithAuthenticationResultHandler((_, _) => isHeard = true).Build();

        Game.Await(() => isHeard);
    }

    [Fact]
    public void A_failed_login_leaves_one_line_that_says_why()
    {
        // Without a trusted root the server's certificate cannot be verified, so the login fails
        // before any HTTP status exists.
        Layer.Http.TrustedRoot = null;

        LogIn();

        LogEntry line = Assert.Single(Logged, entry => entry.Text.StartsWith("[Account Manager] ", StringComparison.Ordinal));
        Assert.Equal((LogLevel.Warning, false), (line.Level, line.IsExpected));
        // Only the first line of the entry is searched: the reason must stand there and not just
        // in a stack trace below it.
        Assert.Contains("certificate", line.Text.Split('\n')[0]);
    }

    [Fact]
    public void Without_a_stored_account_there_is_nothing_to_authenticate()
    {
        // The manager answers this by itself: the code is 400, yet the server must have received
        // no request.
        IPlatformAccountError error = Game.Answer<IPlatformAccountAuthenticationError>(done => Manager.Authenticate(fail: done));

        Assert.Equal((400, "Account not found in device, it must be created prior to authentication."), (error.Code, error.Message));
        Assert.Equal(["1 account authentication failures"], TakeCounts());
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void A_refused_authentication_keeps_the_account_for_the_next_start()
    {
        LogIn();
        Restart();
        // Refuses one request only. The login after the second Restart succeeds, so the refusal
        // must not have spoiled what is stored.
        Server.Script(new WebAnswer(401));

        Assert.Equal("ProtocolError (401)", LogIn().Error!.Message);

        Restart();
        Assert.Null(LogIn().Error);
    }

    [Fact]
    public void A_full_disk_does_not_fail_the_login()
    {
        // Wraps the existing files, so that saving the account fails. The login must still
        // succeed, with the failure left as a log entry.
        Layer.Files = new FullDisk(Layer.Files, "platform_account_manager.json");
        Game.Tolerated = ["IO error"];

        Assert.Null(LogIn().Error);
        Assert.Contains(Logged, entry => entry.Text.Contains("[Account Manager] Failed to save player account data due to IO error: The disk is"));
    }
}
