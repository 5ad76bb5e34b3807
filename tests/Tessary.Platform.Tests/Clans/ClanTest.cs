using Tessary.Platform.Clans;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Tests.Clans;

/// <summary>A platform with clans, whose service agrees to everything and knows the player.</summary>
public abstract class ClanTest : PlatformTest
{
    protected const string Me = "0f0e0d0c-0b0a-4908-8706-050403020100";

    const string Prefix = "clans.test/games/p1%3Aproduction";

    /// <summary>Owns A, is a member of A and B, waits for C and is banned from D.</summary>
    const string Player = """
        {"success":true,"publicID":"me","name":"Ann","createdAt":null,
         "clans":{"owned":[{"publicID":"A","name":"Owls"},{"publicID":"E","name":"Eels"}],
                  "approved":[{"publicID":"B","name":"Bats"},{"publicID":"A","name":"Owls"}]},
         "memberships":[
            {"approved":true,"level":"3","clan":{"publicID":"A","name":"Owls","membershipCount":4}},
            {"approved":true,"banned":null,"deniedAt":null,"level":"1",
             "clan":{"publicID":"B","name":"Bats","metadata":{"flag":"red"},"membershipCount":null,"requestor":{"metadata":{"age":7}}}},
            {"approved":null,"message":"Let me in","clan":{"publicID":"C"}},
            {"approved":true,"banned":true,"clan":{"publicID":"D"}}]}
        """;

    int _requestsSeen;

    protected ClanTest()
    {
        Server.ServeAccounts();
        var usual = new WebAnswer(200, """{"success":true,"reason":7,"isDeleted":null,"newOwner":{"ownershipCount":null}}""");
        foreach (string method in (string[])["GET", "PUT", "POST"])
            Server.On($"{method} {Prefix}", usual);
        Server.On($"GET {Prefix}/players/", new WebAnswer(200, Player));
    }

    protected RecordingAnalytics Analytics { get; } = new();
    protected IClansCenter Center => Platform.Clans!;

    /// <summary>Builds the platform, and returns what the clans say about their start.</summary>
    protected (IClansCenter? Center, ClanError? Error) Start(PlatformNetworkingOptions? options = null) =>
        Game.Answer<(IClansCenter?, ClanError?)>(done => Platform = (TessaryPlatform)Builder().WithPlayer(Me).WithNetworkingOptions(options)
            .WithAnalytics("app", new() { CustomAnalytics = Analytics }).WithClans(new((center, error) => done((center, error)))).Build());

    /// <summary>The requests since it was last asked, with "ME" for the player's id.</summary>
    protected string[] Sent()
    {
        WebRequest[] news = [.. Server.Requests.Where(request => request.Host == "clans.test").Skip(_requestsSeen)];
        _requestsSeen += news.Length;
        return [.. news.Select(request => $"{request} {request.Text}".Replace(Prefix, "").Replace(Me, "ME").TrimEnd())];
    }

    /// <summary>The events since it was last asked, without what all of them begin with.</summary>
    protected string[] Reported()
    {
        string[] lines = [.. Analytics.Lines.Select(line => line.Replace(" tenantId=p1:production", "").Replace(Me, "ME")["Clans:".Length..])];
        Analytics.Events.Clear();
        return lines;
    }

    protected T Ask<T>(Action<Action<T>, Action<ClanError>> call) => Game.Answer<T>(done => call(done, error => Assert.Fail($"{error}")));

    /// <returns>The error, if there is one.</returns>
    protected ClanError? Do(Action<Action, Action<ClanError>> call) => Game.Answer<ClanError?>(done => call(() => done(null), done));

    /// <summary>Every operation by its name, on one clan and one other player; each tells its error, or null.</summary>
    protected Dictionary<string, Action<Action<ClanError?>>> AllCalls(string clanId) => new()
    {
        ["create"] = done => Center.CreateClan(new ClanBuilder("Owls").Build(clanId), _ => done(null), done),
        ["search"] = done => Center.SearchClans(new("Ow"), _ => done(null), done),
        ["memberships"] = done => Center.GetPlayerMemberships("bob", _ => done(null), done),
        ["applications"] = done => Center.GetPlayerMembershipRequests("bob", _ => done(null), done),
        ["update"] = done => Center.UpdateClan(new ClanBuilder("Owls").Build(clanId), () => done(null), done),
        ["read"] = done => Center.GetClanById(clanId, _ => done(null), done),
        ["applicants"] = done => Center.GetClanMembershipRequests(clanId, _ => done(null), done),
        ["join"] = done => Center.JoinClan(clanId, "1", "Hi", _ => done(null), done),
        ["leave"] = done => Center.LeaveClan(clanId, () => done(null), done),
        ["promote"] = done => Center.PromoteMember(clanId, "bob", () => done(null), done),
        ["demote"] = done => Center.DemoteMember(clanId, "bob", () => done(null), done),
        ["remove"] = done => Center.RemoveMember(clanId, "bob", () => done(null), done),
        ["approve"] = done => Center.ApproveMembership(clanId, "bob", () => done(null), done),
        ["deny"] = done => Center.DenyMembership(clanId, "bob", () => done(null), done),
        ["transfer"] = done => Center.TransferOwnership(clanId, "bob", () => done(null), done),
    };
}
