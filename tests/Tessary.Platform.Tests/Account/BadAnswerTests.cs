/*
 * Runs the account, cloud save and profile calls against a server that answers badly, and checks
 * the error that each call reports. Both tests log in first and spoil the server only then, since
 * the login itself needs a good answer. The calls are collected by name, run through
 * BadAnswer.Outcomes, and compared with a text built from the status and error of the bad answer.
 */
using Tessary.Platform.Account;
using Tessary.Platform.Account.Providers;
using Tessary.Platform.CloudSave;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Tests.Account;

public sealed class BadAnswerTests : AccountTest
{
    const string Unreadable = "Failed to deserialize the server response";

    /// <summary>The login has options of its own, without a time limit.</summary>
    public static IEnumerable<object[]> Answered => BadAnswer.Names.Where(row => (string)row[0] != BadAnswer.Never.Name);

    [Theory, MemberData(nameof(Answered))]
    public void Creation_fails_once_and_authentication_heeds_only_the_status(string name)
    {
        var bad = BadAnswer.Named(name);
        LogIn();
        bad.ServeOn(Server);

        var outcomes = BadAnswer.Outcomes<string?>(Game, new()
        {
            ["create"] = done => Manager.Create(_ => done(null), error => done($"{error.Code} {error.Message}")),
            ["authenticate"] = done => Manager.Authenticate(_ => done(null), error => done($"{error.Code} {error.Message}")),
        });

        // A bad answer with status 503 and error ProtocolError gives "503 ProtocolError (503)".
        // Null stands for success, as when the status is fine and only the body is bad.
        string? failed = bad.Error is null ? null : $"{bad.Status} {bad.Error} ({bad.Status})";
        // Creation needs the body for the new account, so an unreadable one fails it with code 500
        // even where authentication succeeds.
        Assert.Equal(failed ?? "500 Failed to deserialize server response. Account was not persisted.", outcomes["create"]);
        Assert.Equal(failed, outcomes["authenticate"]);
        // Neither call may touch the stored account: its token is still the one from the first
        // login.
        Assert.Equal(Tokens[OwnId], Stored.SecurityToken);
    }

    [Theory, MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]
    public void Every_other_call_fails_once(string name)
    {
        var bad = BadAnswer.Named(name);
        WriteFile(Path.Combine(StoragePath, "platform_dummy_provider.json"), """{"Id":"ann","Token":"t"}""");
        // The options of the bad answer go in at the build, so this platform replaces the one from
        // the base class.
        Platform = (TessaryPlatform)Builder(logsIn: false).WithNetworkingOptions(bad.Options).Build();
        string id = LogIn().Player!.AccountId;
        bad.ServeOn(Server);
        (IPlatformCloudSave cloud, IPlayerProfileManager profiles) = (Platform.Experimental.CloudSave, Platform.Experimental.PlayerProfileManager);
        // The manager looks an identity up before it links it, and here the lookup would already
        // fail. Calling the controller directly gets the link request itself answered badly.
        var controller = new LoginController((IPlatformNetworkingInternal)Platform.NetworkClient, Platform.Identification)
        {
            Providers = new Dictionary<ProviderType, ILoginProvider> { [ProviderType.Test] = new TestProvider() },
        };

        var outcomes = BadAnswer.Outcomes<string>(Game, new()
        {
            ["look up"] = done => Manager.AssociateAccountWithProvider(ProviderType.Dummy, () => done("worked"), error => done(error.Message)),
            ["link"] = done => controller.AssociateAccountToPlayer(Stored, ProviderType.Test, _ => done("worked"), error => done(error.Message)),
            ["recover"] = done => Manager.RecoverAccountFromProvider(ProviderType.Dummy, _ => done("worked"), error => done(error.Message)),
            ["unlink"] = done => Manager.DisassociateAccountFromProvider(ProviderType.Dummy, () => done("worked"), error => done(error.Message)),
            ["list"] = done => Manager.LoadAssociatedProviders(_ => done("worked"), error => done(error.Message)),
            ["fetch"] = done => cloud.FetchDocument<int>("save", _ => done("worked"), error => done(error.ErrorMessage)),
            ["publish"] = done => cloud.PublishDocument("save", 1, _ => done("worked"), error => done(error.ErrorMessage)),
            ["fetch profile"] = done => profiles.FetchPlayerProfile(_ => done("worked"), error => done(error.ErrorMessage)),
            ["publish profile"] = done => profiles.PublishPlayerProfile(new PlayerProfile(), _ => done("worked"), error => done(error.ErrorMessage)),
        });

        string usual = bad.Error is null ? Unreadable : $"{bad.Error} ({bad.Status})";
        // The single & runs both removals, so both variables are assigned. These two word their
        // errors differently from the seven that remain.
        Assert.True(outcomes.Remove("unlink", out string? unlink) & outcomes.Remove("list", out string? list));
        Assert.All(outcomes, outcome => Assert.Equal(usual, outcome.Value));
        // Unlinking needs nothing from the body, so an empty one counts as success. Its error also
        // lacks the status in brackets.
        Assert.Equal(bad.Name == "empty" ? "worked" : bad.Error ?? Unreadable, unlink);
        Assert.StartsWith($"Failed to load associated providers. Error={usual}", list);
        Assert.Equal((id, id), (OwnId, Stored.Id));
    }
}
