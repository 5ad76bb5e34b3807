/*
 * These tests check that leaderboard answers are fetched over the web, kept in memory and in a
 * cache file, and found again after a restart. Fetch methods ask the server and store the answer,
 * while the TryGetCached methods only look at what is stored. Open builds a platform and returns a
 * board, and a test simulates a new session by calling Restart and then Open without a login, so
 * that hits can come only from the file. The constructor serves one standard answer, which tests
 * override through Server.On or Server.Script.
 */
using System.Text;
using System.Text.Json;
using Tessary.Platform.Leaderboards;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Tests.Leaderboards;

public sealed class LeaderboardTests : PlatformTest
{
    const string CacheName = "platform_leaderboard_cache.json";

    /// <summary>
    /// Bob's score is beyond the range of a 32-bit integer, so a narrower type anywhere on the way
    /// would show.
    /// </summary>
    static readonly Entity Bob = new("bob", 5_000_000_000, 1), Ann = new("ann", 20, 2);

    public LeaderboardTests()
    {
        Server.ServeAccounts();
        Server.On("GET boards.test/", new WebAnswer(200, """
            {"success":true,"members":[
                {"id":"bob","score":5000000000,"rank":1,"metadata":{"Pet":"owl"}},
                {"id":"ann","score":20,"rank":2,"metadata":null}]}
            """));
    }

    string CacheFile => Path.Combine(StoragePath, CacheName);
    string CacheText => Encoding.UTF8.GetString(Layer.Files.Read(CacheFile));
    /// <summary>
    /// A lazy query: it is evaluated at the assertion and therefore sees all requests made up to
    /// then.
    /// </summary>
    IEnumerable<string> Asked => Server.Requests.Where(request => request.Host == "boards.test").Select(request => request.Target);

    [Fact]
    public void Each_question_is_asked_once_and_answered_from_the_file_after_a_restart()
    {
        ILeaderboard board = Open();
        Assert.Equal([Bob, Ann], Game.Await(board.FetchTopEntities(100)).Value!);
        Assert.Equal([Bob, Ann], Game.Await(board.FetchEntitiesAroundEntity("ann", 1)).Value!);
        Assert.Equal([Bob, Ann], Game.Await(board.FetchEntities(["bob", "ann"])).Value!);
        Assert.Equal(Bob, Game.Await(board.FetchEntity("bob")).Value);

        Restart();
        board = Open(logsIn: false);

        Assert.True(board.TryGetCachedTopEntities(out Entity[] top, 100));
        Assert.True(board.TryGetCachedEntitiesAroundEntity("ann", out Entity[]? around, 1));
        // The ids are given in another order than in the fetch, and the stored answer is still
        // found, in its own order.
        Assert.True(board.TryGetCachedEntities(["ann", "bob"], out Entity[]? both));
        Assert.True(board.TryGetCachedEntity("bob", out Entity one));
        Assert.Equal([Bob, Ann, Bob, Ann, Bob, Ann, Bob], (Entity[])[.. top, .. around!, .. both!, one]);
        // Four requests in total, one per fetch, so the lookups after the restart asked nothing.
        Assert.Equal(
            ["/l/weekly/top/1?pageSize=100", "/l/weekly/members/ann/around?pageSize=1", "/l/weekly/members?ids=bob,ann", "/l/weekly/members?ids=bob"],
            Asked);

        // The single bar evaluates all four lookups, where a double one would stop at the first
        // true. The next assertion needs each out variable freshly set by its miss.
        Assert.False(board.TryGetCachedTopEntities(out top, 10) | board.TryGetCachedEntity("ann", out one)
            | board.TryGetCachedEntitiesAroundEntity("bob", out around, 1) | board.TryGetCachedEntities(["ann"], out both));
        // A miss yields an empty array for the top entities but null for the other two lists.
        Assert.Equal((0, default, null, null), (top.Length, one, around, both));
    }

    [Fact]
    public void Metadata_keeps_its_type_over_a_restart_and_what_no_longer_fits_is_a_miss()
    {
        ILeaderboard untyped = Open();
        Assert.Equal(["owl", null], Game.Await(Typed().FetchTopEntities(10)).Value!.Select(entity => entity.metadata.Pet));
        // Same board and same page size, but the stored answer was fetched with Badge metadata, so
        // the untyped board must not take it.
        Assert.False(untyped.TryGetCachedTopEntities(out _, 10));

        Restart();
        Open(logsIn: false);
        Assert.True(Typed().TryGetCachedTopEntities(out Entity<Badge>[] top, 10));
        Assert.Equal(["owl", null], top.Select(entity => entity.metadata.Pet));

        // The file stays valid JSON and loads, but an array no longer fits the string Pet, so the
        // mismatch shows up only at the lookup.
        Layer.Files.Write(CacheFile, Encoding.UTF8.GetBytes(CacheText.Replace("\"owl\"", "[7]")));
        Restart();
        Open(logsIn: false);
        Assert.False(Typed().TryGetCachedTopEntities(out top, 10));
        Assert.Empty(top);

        // Fetches the board anew on each call, because Platform is replaced by every Open.
        ILeaderboard<Badge> Typed() => Game.Await(Platform.Leaderboards!.Fetch<Badge>("weekly"));
    }

    [Fact]
    public void Raw_metadata_may_be_missing()
    {
        Open();
        ILeaderboard<JsonElement> raw = Game.Await(Platform.Leaderboards!.Fetch<JsonElement>("weekly"));
        ILeaderboard<Parcel> wrapped = Game.Await(Platform.Leaderboards!.Fetch<Parcel>("weekly"));

        Assert.True(Game.Await(raw.FetchTopEntities(10)).IsSuccessful);
        Assert.True(Game.Await(wrapped.FetchTopEntities(10)).IsSuccessful);

        Assert.True(raw.TryGetCachedTopEntities(out Entity<JsonElement>[] top, 10));
        // Null metadata arrives as a JsonElement of kind Undefined. Such an element cannot be
        // written as JSON, so storing it, bare or inside Parcel, has to be handled for the fetches
        // above to succeed.
        Assert.Equal([JsonValueKind.Object, JsonValueKind.Undefined], top.Select(entity => entity.metadata.ValueKind));
    }

    [Fact]
    public void Answers_expire_after_twelve_hours_but_only_at_a_start()
    {
        Game.Now = new(2030, 1, 2, 3, 4, 5, TimeSpan.Zero);
        ILeaderboard board = Open();
        Game.Await(board.FetchTopEntities(10));
        // Fixes the file format including the entry's key. If keys were computed differently,
        // entries in existing files would no longer be found.
        Assert.StartsWith("""{"1854151623":{"WriteTime":"2030-01-02T03:04:05Z","Entities":[{"id":"bob","score":5000000000,"rank":1,""", CacheText);
        Game.Now += TimeSpan.FromHours(1);
        Game.Await(board.FetchTopEntities(20));
        Game.Now += TimeSpan.FromHours(12);
        // The first answer is 13 hours old by now and still served, since age is checked only when
        // the cache is loaded.
        Assert.True(board.TryGetCachedTopEntities(out _, 10));

        Restart();
        board = Open(logsIn: false);

        // At the restart the entry for 10 is 13 hours old and goes, while the one for 20 is
        // exactly 12 hours old and stays.
        Assert.Equal((false, true), (board.TryGetCachedTopEntities(out _, 10), board.TryGetCachedTopEntities(out _, 20)));
        Assert.DoesNotContain("1854151623", CacheText);
        Assert.Equal(["1 Leaderboards SDK valid cache hits", "1 Leaderboards SDK expired cache hits"], Platform.TakeCounts());
    }

    [Fact]
    public void A_fetch_waits_for_a_login_that_works()
    {
        // The scripted 403 is used up by the first login, so the second gets the normal answer.
        Server.Script(new WebAnswer(403));
        Task<Result<Entity[]>> fetch = Open(logsIn: false).FetchTopEntities(10);

        Game.Answer<object>(Platform.Account.CreateOrAuthenticate);
        // A failed login must neither complete nor fail the waiting fetch.
        Assert.False(fetch.IsCompleted);
        Platform.Account.CreateOrAuthenticate();

        Assert.True(Game.Await(fetch).IsSuccessful);
        Assert.Contains(PlatformServices.PlayerTokenHeader, Server.Requests.Single(request => request.Host == "boards.test").Headers);
    }

    [Fact]
    public void Ids_cannot_change_the_address_and_pages_have_limits()
    {
        ILeaderboard board = Open("a/b?c");

        Game.Await(board.FetchEntitiesAroundEntity("#%2F", 5));
        Game.Await(board.FetchEntity("x&ids=y"));
        // Escaping leaves dots as they are, and a path segment of one or two dots would be
        // resolved away and change the address. Such ids are refused without a request, as the
        // list of addresses at the end shows.
        Assert.Equal("bad request", Game.Await(board.FetchEntitiesAroundEntity("..", 5)).Exception!.Message);
        Assert.Equal("bad request", Game.Await(Game.Await(Platform.Leaderboards!.Fetch(".")).FetchTopEntities(5)).Exception!.Message);
        // Sizes 0 and 101 lie just outside the limits. The error comes inside the result and is
        // not thrown by the call.
        Assert.All([board.FetchTopEntities(0), board.FetchEntitiesAroundEntity("ann", 101)], fetch => Assert.StartsWith(
            "page size must be between 1 and 100", Assert.IsType<ArgumentOutOfRangeException>(Game.Await(fetch).Exception).Message));

        // The percent sign is escaped too, so "#%2F" becomes "%23%252F" and cannot turn into a
        // slash when decoded.
        Assert.Equal(["/l/a%2Fb%3Fc/members/%23%252F/around?pageSize=5", "/l/a%2Fb%3Fc/members?ids=x%26ids%3Dy"], Asked);
    }

    /// <summary>
    /// An empty member list with status 200 is reported as 404. A status without a text of its own,
    /// such as 503, combines the reason from the body with the transport error.
    /// </summary>
    [Theory]
    [InlineData(400, "?", 400, "bad request", false)]
    [InlineData(401, "{}", 401, "unauthorized access", false)]
    [InlineData(404, "?", 404, "success on communication, but no entity was found", true)]
    [InlineData(200, """{"members":[]}""", 404, "success on communication, but no entity was found", false)]
    [InlineData(500, "?", 500, "internal server error", true)]
    [InlineData(503, """{"reason":"Asleep"}""", 503, "unknown error\nAsleep\nProtocolError", false)]
    public void The_status_names_the_failure(int status, string body, int reported, string message, bool hasCause)
    {
        Server.On("GET", new WebAnswer(status, body));

        var error = (LeaderboardException)Game.Await(Open().FetchTopEntities(10)).Exception!;

        Assert.Equal((reported, message, hasCause), (error.StatusCode, error.Message, error.InnerException is not null));
    }

    [Theory, MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]
    public void A_bad_answer_fails_every_fetch_and_is_not_kept(string name)
    {
        var bad = BadAnswer.Named(name);
        bad.ServeOn(Server, "GET");
        ILeaderboard board = Open(options: bad.Options);

        // Started ahead of the others and awaited apart from them, because its result holds a
        // single entity and does not fit the array.
        Task<Result<Entity>> one = board.FetchEntity("ann");
        Result<Entity[]>[] many =
            Game.Await(Task.WhenAll(board.FetchEntities(["ann"]), board.FetchEntitiesAroundEntity("ann", 5), board.FetchTopEntities(5)));

        // When the status is 200 and only the body is bad, the failure is reported as 404;
        // otherwise the status is passed on.
        Assert.All([Game.Await(one).Exception, .. many.Select(result => result.Exception)], error =>
            Assert.Equal(bad.Status == 200 ? 404 : bad.Status, Assert.IsType<LeaderboardException>(error).StatusCode));
        Assert.Equal("{}", CacheText);
    }

    /// <summary>
    /// The rows are a file cut off in the middle, a key that is not a number, a bare null, and text
    /// with half a surrogate pair, which cannot be decoded. The late WriteTime in the last one
    /// keeps age from being the reason for its removal.
    /// </summary>
    [Theory]
    [InlineData("""{"12":{"Wri""")]
    [InlineData("""{"no number":{}}""")]
    [InlineData("null")]
    [InlineData("""{"12":{"WriteTime":"2040-01-01T00:00:00Z","Entities":[{"metadata":"\ud83d"}]}}""")]
    public void A_file_that_cannot_be_read_is_an_empty_cache(string file)
    {
        Layer.Files.Write(CacheFile, Encoding.UTF8.GetBytes(file));

        Open(logsIn: false);

        // The start also rewrites the unreadable file as an empty cache.
        Assert.Equal("{}", CacheText);
    }

    /// <summary>
    /// Half a surrogate pair can be received but not written. The 61 arrays sit below three levels
    /// in the answer, 64 in all, which System.Text.Json accepts by default. In the file they sit
    /// below four, and 65 is too deep.
    /// </summary>
    [Theory]
    [InlineData("\"Bob \\ud83d\"", 0)]
    [InlineData("1", 61)]
    public void Metadata_that_cannot_be_stored_spoils_neither_its_own_fetch_nor_later_ones(string value, int depth)
    {
        ILeaderboard board = Open();
        Game.Await(board.FetchTopEntities(10));
        Server.Script(new WebAnswer(200, $$"""{"members":[{"id":"cy","metadata":{{new string('[', depth) + value + new string(']', depth)}}}]}"""));

        Assert.Equal("cy", Game.Await(board.FetchTopEntities(10)).Value!.Single().id);

        // The earlier answer for the same page is gone as well, so the stale entities do not pass
        // for the new ones.
        Assert.False(board.TryGetCachedTopEntities(out _, 10));
        Assert.Equal(Bob, Game.Await(board.FetchEntity("bob")).Value);
    }

    [Fact]
    public void A_full_disk_fails_the_fetch_but_not_the_start()
    {
        // Put in place before Open, so that the start meets the full disk too.
        Layer.Files = new FullDisk(Layer.Files, CacheName);
        ILeaderboard board = Open();

        // The failure to write is thrown from the awaited task and not returned in the result. The
        // answer had already entered the cache in memory, so the lookup below finds it.
        Assert.Throws<IOException>(() => Game.Await(board.FetchTopEntities(10)));
        Assert.True(board.TryGetCachedTopEntities(out _, 10));
    }

    [Fact]
    public void Entities_sort_by_id_and_convert_only_to_the_type_that_they_hold()
    {
        // Ordinal order puts capitals before small letters, so "Zoe" precedes "ann"; score and
        // rank play no part.
        Assert.Equal(["Zoe", "ann"], ((Entity<int>[])[new("ann", 9, 1, 0), new("Zoe", 1, 2, 0)]).Order().Select(entity => entity.id));
        // Null metadata converts to the default of the target type, here 0, while a value of
        // another type throws.
        Assert.Equal(new Entity<int>("a", 1, 2, 0), (Entity<int>)new Entity<object>("a", 1, 2, null));
        Assert.Throws<InvalidCastException>(() => (Entity<int>)new Entity<object>("a", 1, 2, "text"));
        Assert.Equal("""{"id":"ann","score":20,"rank":2,"metadata":{}}""", Encoding.UTF8.GetString(PlatformJson.Write((Entity<object>)Ann)));
    }

    /// <summary>
    /// Also assigns Platform, which Typed and the tests read afterwards. Getting the board needs no
    /// login; only fetching its entities waits for one.
    /// </summary>
    ILeaderboard Open(string id = "weekly", bool logsIn = true, PlatformNetworkingOptions? options = null)
    {
        Platform = (TessaryPlatform)Builder(logsIn).WithLeaderboards().WithNetworkingOptions(options).Build();
        return Game.Await(Platform.Leaderboards!.Fetch(id));
    }

    record struct Badge(string? Pet);

    record struct Parcel(JsonElement Content);
}
