using Tessary.Platform.Networking;

namespace Loopback;

/// <summary>What a broken or hostile server may say to any call, and what the HTTP client makes of it.</summary>
/// <param name="Error">The client's word for the failed request; null where the request worked and only its body is of no use.</param>
public sealed record BadAnswer(string Name, Func<WebAnswer> Answer, int Status, string? Error = null)
{
    /// <summary>Only <see cref="Never"/> needs a time limit; the others must not race one.</summary>
    public static BadAnswer Never { get; } = new("never", () => WebAnswer.Never, (int)NetworkError.Timeout, "ConnectionError");

    public static IReadOnlyList<BadAnswer> All { get; } =
    [
        new("aborted", () => WebAnswer.Abort, 0, "ConnectionError"),
        new("cut off", () => WebAnswer.CutOff, 200, "ConnectionError"),
        new("huge", () => WebAnswer.Huge, 200, "DataProcessingError"),
        new("failed", () => new(500, "<html>Sorry</html>"), 500, "ProtocolError"),
        new("empty", () => new(200), 200),
        new("no JSON", () => new(200, "<html>Welcome to our hotel</html>"), 200),
        new("wrong shape", () => new(200, "[1,2]"), 200),
        new("nested without end", () => new(200, string.Concat(Enumerable.Repeat("""{"a":""", 100_000))), 200),
        Never,
    ];

    /// <summary>For <c>[MemberData(nameof(BadAnswer.Names), MemberType = typeof(BadAnswer))]</c> on a test that takes a name.</summary>
    public static IEnumerable<object[]> Names => All.Select(answer => new object[] { answer.Name });

    /// <summary>What the platform is to be built with, so that the call ends.</summary>
    public PlatformNetworkingOptions Options => new(this == Never ? 1 : 0, 0, 0);

    public static BadAnswer Named(string name) => All.Single(answer => answer.Name == name);

    /// <summary>Makes it the server's answer to all requests that begin so.</summary>
    public void ServeOn(WebServer server, string start = "") => server.On(start, Answer());

    /// <summary>
    /// Makes all calls at once and returns what each has told its callback, by the name of the call.
    /// A second word from any of them, then or in a later frame, fails the game.
    /// </summary>
    public static Dictionary<string, T> Outcomes<T>(HeadlessGame game, Dictionary<string, Action<Action<T>>> calls)
    {
        Dictionary<string, T> outcomes = [];
        foreach ((string name, Action<Action<T>> call) in calls)
            call(outcome => outcomes.Add(name, outcome));
        game.Await(() => outcomes.Count == calls.Count, timePasses: true);
        game.Run(seconds: 1);
        return outcomes;
    }
}
