/*
 * Checks cloud documents and the player profile against a fake server, both in what is sent and in
 * what is made of the answers. Game.Answer passes one callback for success and for failure, so a
 * test gets whichever object arrives and either casts it or compares it with a CloudSaveError. The
 * profile tests also follow the local copy in the preferences, which has to survive a restart and
 * a refusal by the server.
 */
using Tessary.Platform.CloudSave;

namespace Tessary.Platform.Tests.CloudSave;

public sealed class CloudSaveTests : PlatformTest
{
    const string Receipt = """{"documentId":"save1","timestampMilli":1700000000123}""";

    /// <summary>
    /// A standing answer for publications. A scripted answer takes precedence over it, as the
    /// refused profile below shows.
    /// </summary>
    public CloudSaveTests() => Server.On("POST cloud.test", new WebAnswer(200, Receipt));

    IPlatformCloudSave Cloud => Platform.Experimental.CloudSave;
    IPlayerProfileManager Profiles => Platform.Experimental.PlayerProfileManager;
    string OwnId => Platform.Identification.Player.AccountId;
    /// <summary>
    /// A piece of JSON without its opening brace, shared by the bodies expected below.
    /// </summary>
    string Sender => $"\"tenant_id\":\"p1:production\",\"account_id\":\"{OwnId}\"";
    string CacheKey => $"{StoragePath}-playerProfile";
    /// <summary>
    /// TrimEnd removes the space that is left when a request has no body.
    /// </summary>
    IEnumerable<string> Sent => Server.Requests.Select(request => $"{request} {request.Text}".TrimEnd());

    [Fact]
    public void A_document_comes_back_as_it_was_published()
    {
        var receipt = (ICloudPublishDocumentResponse<Save>)Game.Answer<object>(done => Cloud.PublishDocument("save1", new Save(7), done, done));
        // Scripted only after the publication has ended, which would otherwise have used up this
        // answer.
        Server.Script(new WebAnswer(200, """{"document":{"documentId":"save1","timestampMilli":5,"data":{"Level":7}}}"""));
        var document = (ICloudSaveDocument<Save>)Game.Answer<object>(done => Cloud.FetchDocument<Save>("save1", done, done));

        Assert.Equal(("save1", 1700000000123), (receipt.DocumentId, receipt.TimestampInMilliseconds));
        Assert.Equal(("save1", 5, new Save(7)), (document.DocumentId, document.TimestampInMilliseconds, document.Data));
        Assert.Equal(
        [
            $$$"""POST cloud.test/documents/save1 {{{{Sender}}},"device_id":"{{{Platform.Identification.DeviceId}}}","document":{"Level":7}}""",
            $"GET cloud.test/documents/save1?account_id={OwnId}&tenant_id=p1:production",
        ], Sent);
    }

    /// <summary>
    /// A status of 200 is no success by itself: a missing document or data of the wrong type
    /// becomes an error that still carries 200.
    /// </summary>
    [Theory]
    [InlineData(404, "", "ProtocolError (404)")]
    [InlineData(200, "{}", "Failed to deserialize the server response")]
    [InlineData(200, """{"document":{"data":"a text"}}""", "Failed to deserialize the server response")]
    public void An_answer_without_the_document_is_an_error(int status, string body, string message)
    {
        Server.Script(new WebAnswer(status, body));

        Assert.Equal(new CloudSaveError(status, message), Game.Answer<object>(done => Cloud.FetchDocument<Save>("save1", done, done)));
    }

    [Fact]
    public void A_profile_is_kept_without_its_metadata_even_if_the_server_refuses_it()
    {
        Assert.Null(Profiles.PlayerProfile);
        Server.Script(new WebAnswer(500));
        // The foreign AccountID must be replaced by the player's own, both in the request and in
        // the copy. The metadata is sent but not kept locally.
        var profile = new PlayerProfile { Name = "Ann", AccountID = "forged", Region = "eu", Metadata = new() { ["pet"] = "owl" } };

        Assert.Equal(new CloudSaveError(500, "ProtocolError (500)"), Game.Answer<object>(done => Profiles.PublishPlayerProfile(profile, done, done)));

        Assert.Equal("/public-documents/tessary-platform-player-profile", Server.Requests.Single().Target);
        Assert.Equal(
            $$$"""{"Name":"Ann","AccountID":"{{{OwnId}}}","Region":"eu","PictureURL":null,"Metadata":{"pet":"owl"}}""",
            Server.Requests.Single().Json["document"]!.ToJsonString());
        string copy = Game.Preferences.Text(CacheKey);
        Assert.Equal($$"""{"name":"Ann","region":"eu","pictureURL":null,"accountId":"{{OwnId}}"}""", copy);

        // After the restart the copy is put back by hand, so the profile can only come from the
        // preferences and not from memory.
        Restart();
        Game.Preferences.Set(CacheKey, copy);
        Assert.Equivalent(new PlayerProfile { Name = "Ann", AccountID = OwnId, Region = "eu" }, Profiles.PlayerProfile, strict: true);
    }

    [Fact]
    public void Only_the_players_own_profile_becomes_his()
    {
        // Torn JSON in the cache must count as no profile instead of throwing.
        Game.Preferences.Set(CacheKey, """{"name":"An""");
        // The first answer holds only another player's profile, which the manager itself turns
        // into a 404. In the second the entry without an owner is passed over, and of the two that
        // match the first one, Ann, is taken.
        Server.Script(Documents(("bob", "Bob")), Documents((null, "Nobody"), (OwnId, "Ann"), (OwnId, "Double")));

        Assert.Equal(new CloudSaveError(404, "Player Profile not found"), Game.Answer<object>(done => Profiles.FetchPlayerProfile(done, done)));
        Assert.Null(Profiles.PlayerProfile);
        object fetched = Game.Answer<object>(done => Profiles.FetchPlayerProfile(done, done));

        Assert.Same(Profiles.PlayerProfile, fetched);
        Assert.Contains("Ann", Game.Preferences.Text(CacheKey));
        Assert.Equal(
            $$"""POST cloud.test/get-public-documents/tessary-platform-player-profile {{{Sender}},"public_account_ids":["{{OwnId}}"]}""",
            Sent.Last());
    }

    static WebAnswer Documents(params (string? Owner, string Name)[] profiles) =>
        WebAnswer.Json(new { documents = profiles.Select(profile => new { accountId = profile.Owner, data = new { profile.Name } }) });

    /// <summary>
    /// A record, so that Assert.Equal compares the values.
    /// </summary>
    sealed record Save(int Level);
}
