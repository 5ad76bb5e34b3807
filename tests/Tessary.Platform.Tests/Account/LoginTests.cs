using System.Text;
using Tessary.Platform.Account;

namespace Tessary.Platform.Tests.Account;

public sealed class LoginTests : AccountTest
{
    [Fact]
    public void TheFirstStartCreatesTheAccountAndTheNextAuthenticatesIt()
    {
        string id = Start().Player!.AccountId;
        Assert.Equal(["p1:production", id, Tokens[id]], IdentityHeaders());
        Assert.Equal(["1 created accounts"], TakeCounts());

        Restart();
        Layer.Application = Layer.Application with { Version = "2.0.0" };
        Assert.Equal(id, Start().Player!.AccountId);
        Assert.Equal(["p1:production", id, Tokens[id]], IdentityHeaders());
        Assert.Equal(["1 authenticated accounts"], TakeCounts());
        Assert.Equal("2.0.0", Stored.AccountData!.ClientVersion);
        Assert.Equal(["/accounts", "/accounts:authenticate"], Server.Requests.Where(sent => sent.Host == "accounts.test").Select(sent => sent.Path));
        Assert.DoesNotContain(Logged, entry => entry.Text.Contains(Tokens[id]));

        IPlatformAuthenticationResult Start() => Game.Answer<IPlatformAuthenticationResult>(done =>
            Platform = (TessaryPlatform)Builder().WithAuthenticationResultHandler((_, result) => done(result)).Build());
    }

    [Fact]
    public void TheServiceIsToldOfTheComputerAndTheFileKeepsItsAnswerWithoutTheBan()
    {
        Server.Script(WebAnswer.Json(new
        {
            account = new { tenantId = "t", id = OtherId, securityToken = "s", bannedUntil = "2090-01-01T00:00:00Z", banReason = "spam" },
        }));
        (string proposed, var device) = (OwnId, Platform.DeviceInfo);

        Assert.Equal(OtherId, LogIn().Player!.AccountId);

        Assert.Equal($$$"""
            {"tenantId":"p1:production","id":"{{{proposed}}}","accountData":{"fiu":"{{{Platform.Identification.DeviceId}}}",
            "bundleId":"com.example.test","platform":"{{{device.System.Platform.ToString().ToLowerInvariant()}}}","buildNumber":"45",
            "deviceType":"Desktop","clientVersion":"1.2.3","language":"{{{device.Region.LanguageCode}}}",
            "osVersion":{{{Encoding.UTF8.GetString(PlatformJson.Write(device.System.Version))}}},"region":"{{{device.Region.CountryCode}}}"}}
            """.ReplaceLineEndings(""), Server.Requests.Single().Text);
        Assert.Equal($$$"""
            {"tenantId":"t","id":"{{{OtherId}}}","securityToken":"s","bannedUntil":"0001-01-01T00:00:00","banReason":null,
            "lastLogin":"0001-01-01T00:00:00","createdAt":"0001-01-01T00:00:00","updatedAt":"0001-01-01T00:00:00","accountData":{"fiu":null,
            "bundleId":null,"platform":null,"buildNumber":null,"deviceType":null,"clientVersion":null,"language":null,"osVersion":null,"region":null}}
            """.ReplaceLineEndings(""), Encoding.UTF8.GetString(Layer.Files.Read(AccountFile)));
    }

    [Fact]
    public void TheCallbackComesBeforeTheStatusChangesAndASecondLoginSendsNothing()
    {
        List<string> heard = [];
        Manager.OnAuthenticated += () => heard.Add($"event {Manager.AuthenticationStatus}");
        Manager.CreateOrAuthenticate(_ => heard.Add($"callback {Manager.AuthenticationStatus}"));
        Game.Await(() => heard.Count == 2);

        Manager.CreateOrAuthenticate(result => heard.Add($"again {result.Player!.AccountId}"));

        Assert.Equal(["callback Authenticating", "event Authenticated", $"again {OwnId}"], heard);
        Assert.Single(Server.Requests);
    }

    [Theory]
    [InlineData(500, 2)]
    [InlineData(403, 1)]
    public void OnlyAServersOwnFailureIsTriedOnceMore(int status, int attempts)
    {
        Server.On("POST", new WebAnswer(status));
        IPlatformAccountError? announced = null;
        Manager.OnFailedToAuthenticate += error => announced = error;

        IPlatformAuthenticationResult result = LogIn();

        Assert.Equal((null, status, $"ProtocolError ({status})"), (result.Player, result.Error!.Code, result.Error.Message));
        Assert.Same(result.Error, announced);
        Assert.Equal((attempts, AuthenticationStatus.Unauthenticated), (Server.Requests.Count, Manager.AuthenticationStatus));
        Assert.Equal(["1 account creation failures"], TakeCounts());
    }

    [Theory]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("""{"account":{"id":""}}""")]
    [InlineData("""{"account":{"id":null}}""")]
    [InlineData("""{"account":{"id":"../admin"}}""")]
    public void AnAnswerWithoutAUsableAccountChangesNothing(string body)
    {
        Server.Script(new WebAnswer(200, body));
        string id = OwnId;

        IPlatformAccountError error = LogIn().Error!;

        Assert.Equal((500, "Failed to deserialize server response. Account was not persisted."), (error.Code, error.Message));
        Assert.Equal((id, null, false), (OwnId, Manager.Account, Layer.Files.Exists(AccountFile)));
    }

    [Theory]
    [InlineData($$"""{"id":"{{OtherId}}","securityToken":"foreign"}""")]
    [InlineData("""{"id":"0f0e""")]
    [InlineData("")]
    public void AFileThatIsTornOrSomebodyElsesIsGoneBeforeANewAccountIsAskedFor(string file)
    {
        WriteFile(AccountFile, file);

        Manager.CreateOrAuthenticate();

        Assert.False(Layer.Files.Exists(AccountFile));
        Game.Await(() => Manager.Account is not null);
        Assert.Equal((OwnId, Tokens[OwnId]), (Stored.Id, Stored.SecurityToken));
    }

    [Fact]
    public void WithoutAStoredAccountThereIsNothingToAuthenticate()
    {
        IPlatformAccountError error = Game.Answer<IPlatformAccountAuthenticationError>(done => Manager.Authenticate(fail: done));

        Assert.Equal((400, "Account not found in device, it must be created prior to authentication."), (error.Code, error.Message));
        Assert.Equal(["1 account authentication failures"], TakeCounts());
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void ARefusedAuthenticationKeepsTheAccountForTheNextStart()
    {
        LogIn();
        Restart();
        Server.Script(new WebAnswer(401));

        Assert.Equal("ProtocolError (401)", LogIn().Error!.Message);

        Restart();
        Assert.Null(LogIn().Error);
    }

    [Fact]
    public void AFullDiskDoesNotFailTheLogin()
    {
        Layer.Files = new FullDisk(Layer.Files, "platform_account_manager.json");
        Game.Tolerated = ["IO error"];

        Assert.Null(LogIn().Error);
        Assert.Contains(Logged, entry => entry.Text.Contains("[Account Manager] Failed to save player account data due to IO error: The disk is"));
    }
}
