/*
 * Tests how an outside identity, mostly a scripted Facebook login, is linked to an account, used
 * to recover one, listed and unlinked. The tests put answers on the server, call the manager
 * through the helpers at the end, and then check requests, stored account, analytics events and
 * counts. Answers given with Script go to the next requests in order, whatever these ask, so they
 * are queued after the login; answers given with On wait for a request that fits.
 */
using Tessary.Platform.Account;
using Tessary.Platform.Account.Providers;
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Tests.Account;

public sealed class LinkingTests : AccountTest
{
    /// <summary>
    /// The path is the same for both, and only the method tells them apart. As routes they match by
    /// their beginning, so the query of a lookup doesn't matter.
    /// </summary>
    const string LookUp = "GET accounts.test/providers/facebook/accounts", Link = "POST accounts.test/providers/facebook/accounts";

    readonly ScriptedFacebook _facebook = new();
    readonly RecordingAnalytics _analytics = new();

    public LinkingTests()
    {
        // The scripted SDK is in the layer before the platform is built, so that the new platform
        // can pick it up.
        Layer.Replace<IFacebookSdk>(_facebook);
        Platform = (TessaryPlatform)Builder(logsIn: false).WithAnalytics("app", new() { CustomAnalytics = _analytics }).Build();
    }

    [Theory]
    [InlineData("facebook", "true")]
    [InlineData("appleid,facebook", "false")]
    public void An_identity_that_belongs_to_nobody_is_linked(string linked, string isFirst)
    {
        LogIn();
        Server.On(Link, AccountWith(OwnId, linked.Split(',')));
        // The fraction shows that the event carries whole seconds: 1234.4 is reported as 1234.
        Game.Now = Platform.Identification.CurrentSessionStartDate.AddSeconds(1234.4);

        Assert.Null(Associate(ProviderType.Facebook));

        // Request 0 is the login, 1 the lookup and 2 the link. The token a+b&c has to be escaped,
        // or the query would be split at its ampersand.
        Assert.Equal($"{LookUp}?providerUserToken=a%2Bb%26c&providerUserId=fb-7&tenantId=p1:production", Server.Requests[1].ToString());
        // The JSON writer escapes the plus and the ampersand, so both are turned back before the
        // comparison.
        Assert.Equal(
            $$"""{"tenantId":"p1:production","providerUserId":"fb-7","providerUserToken":"a+b&c","accountId":"{{OwnId}}"}""",
            Server.Requests[2].Text.Replace(@"\u002B", "+").Replace(@"\u0026", "&"));
        // The account stays the same, so the old and new ids are equal. The creation flag is true
        // only in the row where Facebook is the sole provider listed in the answer.
        Assert.Equal(
            $"ChangeAccountId oldAccountId={OwnId} newAccountId={OwnId} associatedLoginProvider=facebook sessionLengthInSeconds=1234 "
            + $"isNewAccountCreation={isFirst} isEphemeralAccountIdDiscard=false", _analytics.Lines.Single());
        // Only the provider that was asked for becomes associated, even in the row whose answer
        // lists appleid too.
        Assert.Equal((true, false), (Manager.IsAssociated(ProviderType.Facebook), Manager.IsAssociated(ProviderType.SignInWithApple)));
        Assert.Equal(["1 created accounts"], TakeCounts());
    }

    [Fact]
    public void An_identity_that_is_linked_already_counts_only_for_its_own_account()
    {
        LogIn();
        // One answer for each of the three calls below: the identity is the player's own, then
        // somebody else's, then the service fails.
        Server.Script(AccountWith(OwnId, "facebook"), AccountWith(OtherId, "facebook"), new(503));

        Assert.Null(Associate(ProviderType.Facebook));
        Assert.Equal(AccountAssociationErrorType.ProviderAlreadyAssociatedWithAnotherAccount, Associate(ProviderType.Facebook)!.ErrorType);
        Assert.Equal(new(AccountAssociationErrorType.InternalError, "ProtocolError (503)"), Associate(ProviderType.Facebook));

        // Single also shows that the two failures sent no event.
        Assert.Equal("false", _analytics.Events.Single()["isNewAccountCreation"]);
        // The lookup alone settles all three cases, so no link request may follow.
        Assert.DoesNotContain(Server.Requests, request => request.ToString() == Link);
        Assert.Equal(
            ["1 created accounts", "1 associated accounts with facebook provider", "2 account association failures with facebook provider"],
            TakeCounts());
    }

    /// <summary>
    /// An old account without links is reported as discarded; one that still has a link, here
    /// googleplay, is not.
    /// </summary>
    [Theory]
    [InlineData("{}", "true")]
    [InlineData("""{"providers":[{"providerName":"googleplay"}]}""", "false")]
    public void A_recovered_account_takes_the_place_of_the_old_one_but_not_its_token_header(string linksOfOld, string isDiscard)
    {
        string old = LogIn().Player!.AccountId;
        Server.On(LookUp, AccountWith(OtherId, "facebook"));
        // This serves the question about the links of the old account, which decides the discard
        // flag.
        Server.On($"GET accounts.test/accounts/{old}/providers?tenantId=p1:production", new WebAnswer(200, linksOfOld));

        Assert.Equal(OtherId, Assert.IsAssignableFrom<IPlatformPlayer>(Recover(ProviderType.Facebook)).AccountId);

        // The event may come after the recovery has answered, since the links of the old account
        // are fetched for it.
        Game.Await(() => _analytics.Events.Count > 0);
        RecordedEvent change = _analytics.Events.Single();
        Assert.Equal((old, OtherId, isDiscard), (change["oldAccountId"], change["newAccountId"], change["isEphemeralAccountIdDiscard"]));
        // Until the restart the headers are mixed: the id is the recovered one, while tenant and
        // token are still those of the old login.
        Assert.Equal(["p1:production", OtherId, Tokens[old]], IdentityHeaders());
        Assert.Equal(old, Manager.Account!.Id);
        Assert.Contains("1 recovered accounts with facebook provider", TakeCounts());

        Restart();
        // The status is enough for authentication, so an empty body will do. Tenant and token then
        // come from the stored account.
        Server.Script(new WebAnswer(200));
        LogIn();
        Assert.Equal(["t", OtherId, "secret"], IdentityHeaders());
    }

    /// <summary>
    /// The rows cover a pending creation and a pending authentication, each of them accepted or
    /// refused once the recovery is through.
    /// </summary>
    [Theory]
    [InlineData(false, 200)]
    [InlineData(false, 403)]
    [InlineData(true, 200)]
    [InlineData(true, 403)]
    public void A_login_that_is_answered_after_a_recovery_leaves_the_recovered_account_and_logs_in_with_it(bool hasAccount, int status)
    {
        if (hasAccount)
        {
            LogIn();
            Restart();
            // The constructor put the SDK in before the restart, so it is put in again for the
            // restarted game.
            Layer.Replace<IFacebookSdk>(_facebook);
        }
        TaskCompletionSource recovered = new();
        // OwnId is read here, before the recovery changes it, so the late answer speaks of the old
        // state. It is held back until the recovery has ended.
        WebAnswer late = AccountWith(OwnId) with { Status = status, After = recovered.Task };
        // A login with the recovered id is answered at once; any other gets the late answer.
        Server.On("POST accounts.test/accounts", request => (string?)request.Json["accountId"] == OtherId ? new() : late);
        Server.On(LookUp, AccountWith(OtherId, "facebook"));
        var answer = new TaskCompletionSource<IPlatformAuthenticationResult>();

        // The order is the point: the login is begun, the recovery runs to its end, and only then
        // is the login answered.
        Manager.CreateOrAuthenticate(answer.SetResult);
        Recover(ProviderType.Facebook);
        recovered.SetResult();

        // The caller of the first login gets the recovered player, whatever the late answer said.
        Assert.Equal(OtherId, Game.Await(answer.Task).Player?.AccountId);
        Assert.Equal((OtherId, OtherId, "secret"), (OwnId, Stored.Id, Stored.SecurityToken));
        Assert.Equal(["t", OtherId, "secret"], IdentityHeaders());
    }

    [Fact]
    public void A_computer_without_an_account_can_recover_one_and_do_nothing_else()
    {
        Assert.StartsWith("Player not authenticated with the Authentication Service yet", Associate(ProviderType.Facebook)!.Message);
        Assert.StartsWith("Player not authenticated, you must", Disassociate(ProviderType.Facebook)!.Message);
        Assert.StartsWith("Player not Authenticated with the", Assert.IsType<ProviderAssociationLoadError>(Load()).Message);
        Server.Script(AccountWith(OtherId, "facebook"));

        Recover(ProviderType.Facebook);

        Assert.Equal((OtherId, OtherId), (OwnId, Stored.Id));
        // The one request is the recovery, so the three refused calls before it never reached the
        // server.
        Assert.Single(Server.Requests);
        // There was no old account to change from, so no change is reported.
        Assert.Empty(_analytics.Events);
    }

    [Theory]
    [InlineData("", AccountRecoveryErrorType.NoAccountFound, "No Account found for this provider")]
    [InlineData("abc", AccountRecoveryErrorType.InternalError, "Failed to deserialize the server response")]
    public void A_recovery_that_brings_no_usable_account_keeps_the_old_one(string id, AccountRecoveryErrorType type, string message)
    {
        string old = LogIn().Player!.AccountId;
        // Both rows are a well-formed answer with status 200; only the id in it makes the recovery
        // fail.
        Server.Script(AccountWith(id));

        Assert.Equal(new AccountRecoveryError(type, message), Recover(ProviderType.Facebook));

        Assert.Equal((old, old), (OwnId, Stored.Id));
        Assert.Contains("1 account recovery failures with facebook provider", TakeCounts());
    }

    [Fact]
    public void A_provider_that_the_service_no_longer_lists_is_signed_out()
    {
        LogIn();
        // The first answer is for the association, the second for the list. The list leaves out
        // facebook, spells one name in other letter case, and holds an unknown one.
        Server.Script(AccountWith(OwnId, "facebook"), AccountWith(OwnId, "AppleID", "pigeon", "googleplay", "deviceid"));
        Associate(ProviderType.Facebook);
        Game.Tolerated = ["pigeon"];

        // The unknown name is skipped and logged as an error; the others keep the order of the
        // answer.
        Assert.Equal([ProviderType.SignInWithApple, ProviderType.GooglePlayGames, ProviderType.DeviceId], (IEnumerable<ProviderType>)Load());

        Assert.False(Manager.IsLogged(ProviderType.Facebook));
        Assert.Equal([ProviderType.GooglePlayGames, ProviderType.SignInWithApple], ProviderTypes.All().Where(Manager.IsAssociated));
        Assert.Contains(Logged, entry => entry.Level == LogLevel.Error && entry.Text.Contains("LoginController: Provider"));
    }

    [Theory]
    [InlineData(200, "{}")]
    [InlineData(200, "")]
    [InlineData(204, "")]
    public void Only_a_provider_that_is_signed_in_can_be_unlinked(int status, string answer)
    {
        LogIn();
        // These two fail for different reasons: Facebook is known but not signed in yet, while
        // there is no Test provider at all.
        Assert.Equal("Facebook not available for current platform.", Disassociate(ProviderType.Facebook)!.Message);
        Assert.Equal("Unable to retrieve provider. Test", Disassociate(ProviderType.Test)!.Message);
        // In order: the lookup of the association, a failed unlinking, and the unlinking that has
        // to work with the row's status and body.
        Server.Script(AccountWith(OwnId, "facebook"), new(503), new(status, answer));
        Associate(ProviderType.Facebook);

        Assert.Equal("ProtocolError", Disassociate(ProviderType.Facebook)!.Message);
        // A failed unlinking leaves the association as it was, so it can be tried again.
        Assert.True(Manager.IsAssociated(ProviderType.Facebook));
        Assert.Null(Disassociate(ProviderType.Facebook));

        Assert.False(Manager.IsAssociated(ProviderType.Facebook));
        Assert.Equal(
            $$"""PUT accounts.test/providers/facebook/accounts {"tenantId":"p1:production","accountId":"{{OwnId}}"}""",
            $"{Server.Requests[^1]} {Server.Requests[^1].Text}");
    }

    [Fact]
    public void Providers_that_a_desktop_lacks_fail_their_login_and_unregistered_ones_never_answer()
    {
        LogIn();
        Game.Tolerated = ["not available on a desktop", "GameCenterProvider: Not available for the current platform"];

        Assert.Equal(
            new(AccountAssociationErrorType.LoginWithProviderFailed, "GooglePlayGames: Failed to log in"), Associate(ProviderType.GooglePlayGames));
        Assert.Equal(
            new AccountRecoveryError(AccountRecoveryErrorType.LoginWithProviderFailed, "GameCenter: Failed to log in"),
            Recover(ProviderType.GameCenter));
        // Game.Answer would wait in vain here, so the manager is called directly, and either
        // callback fails the test.
        Manager.AssociateAccountWithProvider(ProviderType.DeviceId, () => Assert.Fail(), _ => Assert.Fail());

        // Enabled doesn't mean usable: Google Play Games is in the list although its login has
        // just failed.
        Assert.Equal([ProviderType.GooglePlayGames, ProviderType.Facebook, ProviderType.Dummy], ProviderTypes.All().Where(Manager.IsProviderEnabled));
        // The failed recovery is counted, but the association that failed at its login is not.
        Assert.Equal(["1 created accounts", "1 account recovery failures with game center provider"], TakeCounts());
    }

    [Fact]
    public void The_device_can_be_an_identity_and_its_calls_can_be_awaited()
    {
        const string Route = "accounts.test/providers/deviceid/accounts";
        var device = new DeviceIdProvider(Platform.Logger, Platform.Identification);
        var controller = new LoginController((IPlatformNetworkingInternal)Platform.NetworkClient, Platform.Identification)
        {
            Providers = new Dictionary<ProviderType, ILoginProvider> { [ProviderType.DeviceId] = device },
        };
        var account = new PlayerAccount { Id = OtherId };
        Server.On($"POST {Route}", AccountWith(OtherId, "deviceid"));
        Server.On($"GET {Route}", AccountWith(OtherId, "deviceid"));
        // Before the login the device provider has no identity to offer, and Test isn't among the
        // providers, which gives code 400.
        Assert.Equal("DeviceId: User not logged in.", Game.Await(controller.RecoverAccount(ProviderType.DeviceId)).Error?.Message);
        Assert.Equal(400, Game.Await(controller.AssociateAccountToPlayer(account, ProviderType.Test))?.Code);

        controller.Login(ProviderType.DeviceId);

        Assert.Null(Game.Await(controller.AssociateAccountToPlayer(account, ProviderType.DeviceId)));
        Assert.Equal(OtherId, Game.Await(controller.RecoverAccount(ProviderType.DeviceId)).Found?.Account.Id);
        // The first request has a JSON body, so it is the link: the two refused calls above sent
        // nothing.
        Assert.Equal((true, Platform.Identification.DeviceId), (device.IsAssociated, (string?)Server.Requests[0].Json["providerUserId"]));
    }

    /// <summary>
    /// The anonymous names become the JSON names as they stand. Tests recognise an account taken
    /// from such an answer by its tenant "t" and token "secret".
    /// </summary>
    static WebAnswer AccountWith(string id, params string[] providers) => WebAnswer.Json(new
    {
        account = new { tenantId = "t", id, securityToken = "secret" },
        providers = providers.Select(providerName => new { providerName }),
    });

    /// <summary>
    /// Null means success, since the success callback carries no value.
    /// </summary>
    AccountAssociationError? Associate(ProviderType type) =>
        Game.Answer<AccountAssociationError?>(done => Manager.AssociateAccountWithProvider(type, () => done(null), done));

    AccountDisassociationError? Disassociate(ProviderType type) =>
        Game.Answer<AccountDisassociationError?>(done => Manager.DisassociateAccountFromProvider(type, () => done(null), done));

    /// <summary>
    /// Returns the player or the error, whichever callback comes, so callers have to check the
    /// type.
    /// </summary>
    object Recover(ProviderType type) => Game.Answer<object>(done => Manager.RecoverAccountFromProvider(type, done, done));

    object Load() => Game.Answer<object>(done => Manager.LoadAssociatedProviders(done, done));
}
