/*
 * Runs the clan operations of a started platform against a scripted web server, and checks three
 * things: what the caller hears, which requests went out and which analytics events were reported.
 * Ask and Do wait for a single call, and AllCalls gives each operation by name so that a theory
 * can pick one. Sent and Reported return only what is new since they were last called, so the
 * order of the assertions matters. The player is the one described in ClanTest, who owns A and is
 * a plain member of B.
 */
using Tessary.Platform.Clans;
using Tessary.Platform.Clans.Entities;

namespace Tessary.Platform.Tests.Clans;

public sealed class ClanLifeTests : ClanTest
{
    /// <summary>
    /// The acting player is written as ME because Sent and Reported put that in place of the real
    /// id.
    /// </summary>
    const string Both = """{"playerPublicID":"bob","requestorPublicID":"ME"}""";
    const string Bob = "playerId=bob requesterId=ME", Levels = " currentLevel=null previousLevel=null";

    /// <summary>
    /// Holds gaps on purpose: no region, no description, and a second roster entry with neither an
    /// id nor a numeric level. With allowApplication false and autoJoin true the clan counts as
    /// Private.
    /// </summary>
    static readonly WebAnswer Owls = new(200, """
        {"success":true,"publicID":"A","name":"Owls","metadata":{"flag":"red"},"membershipCount":3,"allowApplication":false,"autoJoin":true,
         "owner":{"publicID":"ann","name":"Ann"},
         "roster":[{"level":"2","publicID":"bob","name":"Bob","player":{"approver":{"publicID":"ann","name":"Ann"}}},{"level":"elder"}],
         "memberships":{"pendingApplications":[{"publicID":"A","message":"Hi","player":{"publicID":"cy","name":"Cy"}}]}}
        """);

    public ClanLifeTests()
    {
        // Starting writes and reads the player and reports a sync. Sent and Reported are called
        // here to drop those entries, so that each test sees only its own.
        Start();
        Sent();
        Reported();
    }

    [Fact]
    public void A_clan_is_founded_under_a_new_id()
    {
        // The id given to Build is not used for founding: the clan comes back with a fresh Guid,
        // which the request and the event must both carry.
        Clan wish = new ClanBuilder("Owls").WithDescription("Wise").WithPrivacySettings(PrivacySettings.Private).Build("ignored");

        Clan clan = Ask<Clan>((done, failed) => Center.CreateClan(wish, done, failed));

        Assert.Equal((true, Me, "Wise"), (Guid.TryParse(clan.Id, out _), clan.OwnerID, clan.Description));
        // The expected text is split for reading only; removing the line endings joins it into the
        // single line that Sent returns. Private goes out as allowApplication true with autoJoin
        // false.
        Assert.Equal($$"""
            POST /clans {"publicID":"{{clan.Id}}","name":"Owls","metadata":{},"ownerPublicID":"ME",
            "allowApplication":true,"autoJoin":false,"region":null,"description":"Wise"}
            """.ReplaceLineEndings(""), Sent().Single());
        Assert.Equal([$"ClanCreatedSucceeded clanId={clan.Id} clanName=Owls ownerId=ME privacySettings=Private placement=null"], Reported());
    }

    [Fact]
    public void A_search_sends_only_its_term()
    {
        // B tests the gaps: a missing name stays null, a null count becomes 0, and a null autoJoin
        // makes the clan Private. Only A, with both flags true, is Public.
        Server.Script(new WebAnswer(200, """
            {"success":true,"clans":[{"publicID":"A","name":"Owls","membershipCount":3,"allowApplication":true,"autoJoin":true},
                                     {"publicID":"B","allowApplication":true,"autoJoin":null,"membershipCount":null}]}
            """));

        // The limit of 10 doesn't appear in the request, and the ampersand must be escaped, or it
        // would end the term.
        var found = Ask<IEnumerable<ClanSummary>>((done, failed) => Center.SearchClans(new("Owls&Co", Limit: 10), done, failed));

        Assert.Equal(["GET /clans/search?term=Owls%26Co"], Sent());
        Assert.Equal(
            [("A", "Owls", 3, PrivacySettings.Public), ("B", null, 0, PrivacySettings.Private)],
            found.Select(clan => (clan.ClanID, clan.ClanName, clan.MembershipCount, clan.PrivacySettings)));
    }

    [Fact]
    public void A_clan_that_is_read_and_saved_keeps_its_region_and_description()
    {
        // Serves the read only; the PUT that follows gets the usual agreeing answer from ClanTest.
        Server.Script(Owls);

        Clan clan = Ask<Clan>((done, failed) => Center.GetClanById("A", done, failed));
        Do((done, failed) => Center.UpdateClan(clan with { Name = "Hawks" }, done, failed));

        // A missing region and description read as "undefined-region" and "", yet the PUT below
        // must send null for both, so that saving a clan doesn't store these substitutes.
        Assert.Equal(("Ann", 3, "undefined-region", ""), (clan.OwnerName, clan.MembershipCount, clan.Region, clan.Description));
        // The entry with level "elder" isn't dropped and doesn't fail the read: it becomes a
        // default element, so the roster keeps its length.
        Assert.Equal([new(2, "bob", "Bob", "ann", "Ann"), default], clan.Roster);
        // The body names ME as owner although the clan was read with ann, while the event below
        // reports ann.
        Assert.Equal(["GET /clans/A", """
            PUT /clans/A {"name":"Hawks","metadata":{"flag":"red"},"ownerPublicID":"ME",
            "allowApplication":true,"autoJoin":false,"region":null,"description":null}
            """.ReplaceLineEndings("")], Sent());
        Assert.Equal(["ClanUpdatedSucceeded clanId=A clanName=Hawks ownerId=ann privacySettings=Private placement=null"], Reported());

        // An empty description that was set explicitly is sent as "", unlike the one above that
        // was only missing. The builder's default privacy is Public, hence autoJoin true.
        Do((done, failed) => Center.UpdateClan(new ClanBuilder("Owls").WithRegion("eu").WithDescription("").Build("A"), done, failed));
        Assert.EndsWith(""","autoJoin":true,"region":"eu","description":""}""", Sent().Single());
    }

    [Fact]
    public void Memberships_and_applications_are_told_apart()
    {
        // Of the player's four entries, A and B are approved, C still waits and D is banned. D
        // must appear in neither list, although it is marked as approved.
        var memberships = Ask<IEnumerable<ClanMembership>>((done, failed) => Center.GetPlayerMemberships("ann", done, failed));
        var own = Ask<IEnumerable<ClanMembershipRequest>>((done, failed) => Center.GetPlayerMembershipRequests("ann", done, failed));
        // The clan's own applicants come from the clan's pendingApplications, so this call needs a
        // clan as its answer and not the player.
        Server.Script(Owls);
        var others = Ask<IEnumerable<ClanMembershipRequest>>((done, failed) => Center.GetClanMembershipRequests("A", done, failed));

        Assert.Equal(
            [("A", "Owls", 4, 0, "3"), ("B", "Bats", 0, 1, "1")],
            memberships.Select(each => (each.ClanID, each.ClanName, each.ClanMemberCount, each.ClanMetadata.Count, each.MembershipLevel)));
        Assert.Equal([new("C", "Let me in", "me", "Ann"), new("A", "Hi", "cy", "Cy")], own.Concat(others));
        // The player is fetched anew for each of the first two calls; nothing is reused from the
        // start.
        Assert.Equal(["GET /players/ann", "GET /players/ann", "GET /clans/A"], Sent());
    }

    [Theory]
    [InlineData(true, JoinClanResult.Approved)]
    [InlineData(false, JoinClanResult.PendingApproval)]
    [InlineData(null, JoinClanResult.PendingApproval)]
    public void An_application_is_approved_at_once_or_waits(bool? approved, JoinClanResult result)
    {
        Server.Script(WebAnswer.Json(new { success = true, approved }));

        Assert.Equal(result, Ask<JoinClanResult>((done, failed) => Center.JoinClan("B", "1", null, done, failed)));
    }

    /// <summary>
    /// Each row holds the key in AllCalls, the end of the path with its body, the event's name and
    /// its own fields. Leaving posts to the same route as removing, with the player as both the
    /// member and the requestor.
    /// </summary>
    [Theory]
    [InlineData("join", """memberships/application {"level":"1","playerPublicID":"ME","message":"Hi"}""",
        "MembershipRequested", "playerId=ME membershipLevel=1 message=Hi")]
    [InlineData("leave", """memberships/delete {"playerPublicID":"ME","requestorPublicID":"ME"}""", "MemberLeftClan", "playerId=ME")]
    [InlineData("promote", $"memberships/promote {Both}", "MemberPromoted", Bob + Levels)]
    [InlineData("demote", $"memberships/demote {Both}", "MemberDemoted", Bob + Levels)]
    [InlineData("remove", $"memberships/delete {Both}", "MemberRemoved", Bob)]
    [InlineData("approve", $"memberships/application/approve {Both}", "MembershipApproved", Bob)]
    [InlineData("deny", $"memberships/application/deny {Both}", "MembershipDenied", Bob)]
    [InlineData("transfer", """transfer-ownership {"playerPublicID":"bob"}""", "ClanOwnershipTransferred", "currentOwnerId=bob previousOwnerId=ME")]
    public void Each_change_of_a_membership_is_sent_and_reported_however_it_ends(string call, string request, string name, string details)
    {
        // The slash in the id shows that it is escaped in the path, as B%2F1, but reported as it
        // is. The player doesn't own this clan, so "leave" takes the ordinary route.
        Assert.Null(Game.Answer(AllCalls("B/1")[call]));
        // Only the last request counts, because "leave" first reads the player.
        Assert.Equal($"POST /clans/B%2F1/{request}", Sent()[^1]);

        // From here on each POST is refused. The word "No" matches no known reason, so a 409 ends
        // as a plain ServerError.
        Server.On("POST", WebAnswer.Json(new { reason = "No" }, 409));
        Assert.Equal(new(ClanErrorType.ServerError, "No"), Game.Answer(AllCalls("B/1")[call]));
        Assert.Equal(
        [
            $"{name}Succeeded clanId=B/1 clanName=null {details} placement=null",
            $"{name}Failed clanId=B/1 clanName=null {details} error=Error ServerError: No placement=null",
        ], Reported());
    }

    /// <summary>
    /// The player owns A, so leaving goes to the clan's leave route and reports two events. The
    /// reason is once a non-string and once a text: neither may turn a successful answer into an
    /// error.
    /// </summary>
    [Theory]
    [InlineData("false")]
    [InlineData("\"gone\"")]
    public void An_owner_leaves_by_another_door_and_hands_the_clan_on(string reason)
    {
        Server.On("POST", new WebAnswer(200, $$"""{"success":true,"reason":{{reason}}}"""));

        Assert.Null(Game.Answer(AllCalls("A")["leave"]));

        Assert.Equal(["GET /players/ME", "POST /clans/A/leave"], Sent());
        Assert.Equal(
        [
            "MemberLeftClanSucceeded clanId=A clanName=null playerId=ME placement=null",
            "ClanOwnershipTransferredSucceeded clanId=A clanName=null currentOwnerId=null previousOwnerId=ME placement=null",
        ], Reported());

        // The same body with status 500 is a failure, so the status outweighs the success flag. A
        // reason of false is no text and gives "Unknown reason".
        Server.On("POST", new WebAnswer(500, $$"""{"success":true,"reason":{{reason}}}"""));
        Assert.Equal(new(ClanErrorType.ServerError, reason == "false" ? "Unknown reason" : "gone"), Game.Answer(AllCalls("A")["leave"]));
    }

    [Fact]
    public void A_failed_founding_or_update_is_reported_with_its_error_last()
    {
        // One refusal for each of the two calls below.
        Server.Script(new(401), new(401));

        Game.Answer(AllCalls("A")["create"]);
        Game.Answer(AllCalls("A")["update"]);

        // In these two events the error follows the placement, while the membership events put it
        // before.
        const string End = "privacySettings=Public placement=null error=Error Forbidden: Unauthorized request to Clans service";
        // The failed founding has no clan id but names the player as owner. The update has the id
        // but an empty owner, since the builder was given none.
        Assert.Equal(
            [$"ClanCreatedFailed clanId=null clanName=Owls ownerId=ME {End}", $"ClanUpdatedFailed clanId=A clanName=Owls ownerId= {End}"],
            Reported());
    }

    /// <summary>
    /// As a path segment, an empty id or one made of dots would make the address point to something
    /// other than a clan.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData(".")]
    [InlineData("..")]
    public void An_id_that_would_change_the_address_is_refused(string id)
    {
        // A lookup and not a dictionary, because many calls share an outcome and success is the
        // key null, which a dictionary would reject.
        var outcomes = BadAnswer.Outcomes(Game, AllCalls(id)).ToLookup(outcome => outcome.Value, outcome => outcome.Key);

        // These four put no caller's clan id into the address, and "create" makes its own. The
        // other 11 of the 15 operations must fail before anything is sent, which leaves four
        // requests.
        Assert.Equal(["applications", "create", "memberships", "search"], outcomes[null].Order());
        Assert.Equal(11, outcomes[new(ClanErrorType.Forbidden, "Clan has invalid identifier")].Count());
        Assert.Equal(4, Sent().Length);
    }

    /// <summary>
    /// The same words can give different kinds: "clan was not found" is ClanNotFound with 404,
    /// Forbidden with 403 and InvalidInputData with 400. Likewise "text index required" means
    /// AppNotFound with 500 only, and is a ServerError with 503. Case doesn't matter.
    /// </summary>
    [Fact]
    public void The_kind_of_a_refusal_comes_from_its_status_and_then_from_its_words()
    {
        (int Status, string Reason, ClanErrorType Kind)[] cases =
        [
            (400, "Clan was not found", ClanErrorType.InvalidInputData),
            (422, "A search term was not provided to find a clan.", ClanErrorType.InvalidInputData),
            (404, "The CLAN WAS NOT FOUND here", ClanErrorType.ClanNotFound),
            (403, "Player ann doesn't own clan A, or the clan was not found", ClanErrorType.Forbidden),
            (404, "Game was not found", ClanErrorType.AppNotFound),
            (404, "Membership was not found", ClanErrorType.MembershipNotFound),
            (409, "Ann reached max clans", ClanErrorType.MaxClansReached),
            (409, "A reached max members", ClanErrorType.MaxMembersReached),
            (500, "text index required", ClanErrorType.AppNotFound),
            (503, "text index required", ClanErrorType.ServerError),
            (409, "Cannot promote member that is already level 3", ClanErrorType.MaxLevelReached),
            (409, "Cannot demote member that is already level 1", ClanErrorType.MinLevelReached),
            (409, "Cannot approve membership that was already approved or denied", ClanErrorType.AlreadyProcessed),
            (409, "Cannot deny membership that was already approved or denied", ClanErrorType.AlreadyProcessed),
            (403, "Ann cannot approve membership for player bob", ClanErrorType.Forbidden),
            (403, "Ann cannot deny membership for player bob", ClanErrorType.Forbidden),
            (403, "Ann cannot delete membership for player bob", ClanErrorType.Forbidden),
        ];

        Assert.All(cases, each => Assert.Equal(new(each.Kind, each.Reason), Refusal(each.Status, each.Reason)));
        // A 401 and a 200 without success both ignore the server's words and give fixed texts.
        Assert.Equal(new(ClanErrorType.Forbidden, "Unauthorized request to Clans service"), Refusal(401, "Clan was not found"));
        Assert.Equal(new(ClanErrorType.ServerError, "An unknown error happened when making a request"), Refusal(200, "Clan was not found"));
        // With no body the kind still follows from the status, and only the reason is unknown.
        Server.Script(new WebAnswer(400));
        Assert.Equal(new(ClanErrorType.InvalidInputData, "Unknown reason"), Game.Answer(AllCalls("A")["read"]));

        // Scripts one answer and uses it up with one read, so the calls must follow one another.
        ClanError? Refusal(int status, string reason)
        {
            Server.Script(WebAnswer.Json(new { success = false, reason }, status));
            return Game.Answer(AllCalls("A")["read"]);
        }
    }
}
