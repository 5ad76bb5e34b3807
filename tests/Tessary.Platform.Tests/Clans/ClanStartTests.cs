/*
 * Covers how the clans start: the player is written, then read, and the read decides the outcome.
 * Start returns the center and error given to the start callback, and the tests then look at
 * requests, events, the cache and later calls. Failures are told apart by where they happen, at
 * the login or at the clans service.
 */
using Tessary.Platform.Clans;

namespace Tessary.Platform.Tests.Clans;

public sealed class ClanStartTests : ClanTest
{
    [Fact]
    public void The_start_writes_the_player_and_reads_him_whatever_the_writing_says()
    {
        // The failed write is neither returned nor reported; the GET after it still makes the
        // start succeed.
        Server.On("PUT", new WebAnswer(500));

        Assert.Null(Start().Error);

        Assert.True(Center.IsInitialized);
        Assert.Contains("ClansCenter.cs", Logged.Single(entry => entry.Text.StartsWith("Clans service was successfully initialized")).Text);
        Assert.Equal(["""PUT /players/ME {"name":"ME","metadata":{}}""", "GET /players/ME"], Sent());
        // Approved clans come first, then owned ones, each once: B, A and then E, as A is in both
        // lists.
        Assert.Equal(["PlayerSyncSucceeded playerId=ME placement=null clanIds=B,A,E clanNames=Bats,Owls,Eels"], Reported());
        IReadOnlyClansCache cache = ((ClansCenter)Center).ClansCache!;
        // The first A is the owned clans, then B and A are all clans. E is owned too, but has no
        // entry among the memberships, so the cache lacks it.
        Assert.Equal(["A", "B", "A"], cache.GetOwnedClans().Concat(cache.GetClans()).Select(membership => membership.ClanID));
        Assert.Equal((true, false, "3"), (cache.IsOwner("A"), cache.IsOwner("B"), cache.GetLevel("A")));
        Assert.Equal((true, false), (cache.IsMember("B"), cache.IsMember("Z")));
    }

    [Fact]
    public void A_failed_start_can_be_repeated_and_one_that_worked_cannot()
    {
        Game.Tolerated = ["Failed to initialize the Clans service because", "Ignoring request to initialize Clans"];
        Server.On("GET", WebAnswer.Json(new { reason = "Player was not found" }, 404));

        Assert.Equal(
            (null, new(ClanErrorType.UserNotFound, "failed initializing clans from backend service. "
                + "Please, check your internet connection, required for initializing Clans: Player was not found")), Start());
        Assert.Equal(["PlayerSyncFailed playerId=ME placement=null clanIds= clanNames= error=Error UserNotFound: Player was not found"], Reported());

        // Null, empty and repeated memberships must not break the start.
        Server.On("GET", new WebAnswer(200, """{"success":true,"memberships":[null,{},{"clan":{"publicID":"A"}},{"clan":{"publicID":"A"}}]}"""));
        List<ClanError?> heard = [];
        // The second call comes while the first is still running and the third after it has
        // succeeded. Both are ignored without a callback, so heard has one entry.
        Initialize();
        Initialize();
        Game.Await(() => Center.IsInitialized);
        Initialize();

        Assert.Equal([null], heard);
        // Two requests from the failed start and two from the one repeat that ran.
        Assert.Equal(4, Sent().Length);

        void Initialize() => ((IClansInternal)Center).Initialize(
            new((_, error) => heard.Add(error)), analytics: null, Platform.Identification, Platform.NetworkClient);
    }

    [Fact]
    public void Without_a_login_nothing_is_sent()
    {
        // Refuses the login, so the clans service is never asked. The callback still gets the
        // center, and each operation then fails as NotInitialized.
        Server.Script(new WebAnswer(403));

        (IClansCenter? center, ClanError? error) = Start();

        Assert.Equal((Center, new(ClanErrorType.NotInitialized, "ProtocolError (403)")), (center, error));
        Assert.All(BadAnswer.Outcomes(Game, AllCalls("A")), outcome => Assert.Equal(ClanErrorType.NotInitialized, outcome.Value?.Error));
        Assert.Empty(Sent());
    }

    [Theory, MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]
    public void A_bad_answer_fails_the_start_and_every_call_once(string name)
    {
        var bad = BadAnswer.Named(name);
        // Only the clans host answers badly, so the login still works.
        foreach (string method in (string[])["GET", "PUT", "POST"])
            bad.ServeOn(Server, $"{method} clans.test");
        Game.Tolerated = ["Failed to initialize the Clans service because"];
        string reason = bad.Error is null ? "An unknown error happened when making a request"
            : name == "failed" ? "Deserialization exception for request to Clans service"
            : "Unknown reason";

        // The start puts its own sentence before the reason, so only the end is compared.
        Assert.EndsWith(reason, Start(bad.Options).Error!.Reason);
        // After a login the calls do reach the service, so they fail with its error and not with
        // NotInitialized.
        Assert.All(BadAnswer.Outcomes(Game, AllCalls("A")), outcome => Assert.Equal(new(ClanErrorType.ServerError, reason), outcome.Value));
    }
}
