/*
 * Checks the network client from the building of a request to the one answer its caller gets. Most
 * tests script a local test server, call through Send and then compare the response with what the
 * server recorded. Others put CountingRequest in place of the real request, to measure waiting in
 * game time, or Mirror in place of the native library. Answers arrive through the game's frames,
 * so a test that calls SendRequest directly has to run frames itself. Failures come back as a
 * response with a status and an error name, not as exceptions.
 */
using System.Collections.Specialized;
using Tessary.Platform.Desktop;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Tests.Core;

public sealed class NetworkingTests : PlatformTest
{
    const string Service = "https://cloud.test/a";
    const string Token = "Tessary-Platform-Player-Token";

    /// <summary>
    /// The last value is the number of attempts; the 1 before it leads to waits of two and then
    /// four seconds.
    /// </summary>
    static readonly PlatformNetworkingOptions ThreeAttempts = new(0, 1, 3);

    IPlatformNetworkingInternal Client => (IPlatformNetworkingInternal)Platform.NetworkClient;

    /// <summary>
    /// The columns are the kind, the status, the error name and whether reading the body failed.
    /// The last two are independent: HTML with status 200 has no error but cannot be read, while
    /// the 404 is an error whose JSON reads well. Where no real status exists, 0 or -2 takes its
    /// place.
    /// </summary>
    public static TheoryData<string, int, string?, bool> BadAnswers => new()
    {
        { "html", 200, null, true },
        { "empty", 200, null, true },
        { "wrong shape", 200, null, true },
        { "json with 404", 404, "ProtocolError", false },
        { "cut off", 200, "ConnectionError", true },
        { "aborted", 0, "ConnectionError", true },
        { "huge", 200, "DataProcessingError", true },
        { "never", -2, "ConnectionError", true },
        { "circle", 302, "ProtocolError", true },
    };

    [Fact]
    public void A_request_carries_its_json_its_query_backwards_and_the_platforms_headers()
    {
        // The reply is read leniently: "COUNT" fills Count, and the text "7" becomes a number. The
        // second answer is for the plain call below.
        Server.Script(new WebAnswer(200, """{"COUNT":"7"}"""), new WebAnswer());
        Client.SetPlatformHeader(Token, "secret");
        // NameValueCollection ignores case in its keys, so n and N become one entry with two
        // values. The entry without a value has to vanish from the query.
        var query = new NameValueCollection { { "a", "1" }, { "n", "x" }, { "N", "y" }, { "none", null }, { "q&", "a=b+c#50%é" } };
        // The last value of a repeated header wins, so Mine arrives as 2. The forged token loses
        // to the platform's own.
        var headers = new NameValueCollection { { "Mine", "1" }, { "Mine", "2" }, { Token, "forged" } };

        IPlatformNetworkResponse<Reply> response = Send($"{Service}?old=0", HTTPMethod.Put, new Reply(3, null), query: query, headers: headers);
        Send(Service);

        WebRequest request = Server.Requests[0];
        Assert.Equal((7, 200, null), (response.Data?.Count, response.StatusCode, response.Error));
        // The given query replaces the one in the URL, so old=0 is gone. Entries run from last to
        // first, the values of n are joined with a comma and a space, and names and values are
        // percent-encoded.
        Assert.Equal("PUT cloud.test/a?q%26=a%3Db%2Bc%2350%25%C3%A9&n=x,%20y&a=1", request.ToString());
        Assert.Equal("""{"Count":3,"Text":null}""", request.Text);
        Assert.Equal(
            ["2", "secret", "1.20.0", "com.example.test", Platform.DeviceInfo.System.Platform.ToString()],
            new[] { "Mine", Token, "Tessary-Platform-SDK-Version", "Tessary-Platform-Bundle-Id", "Tessary-Platform-Runtime-Platform" }
                .Select(name => request.Headers[name]));
        // Holds for the plain GET too, although it has no body.
        Assert.All(Server.Requests, sent => Assert.Equal("application/json; charset=UTF-8", sent.Headers["Content-Type"]));
        Assert.True(HasLogged(LogLevel.Warning, $"Platform default header {Token} cannot be overwritten."));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_token_goes_to_the_services_only_wherever_a_redirect_leads(bool isRequestShared)
    {
        // With one shared request object, headers left from the first call could leak into the
        // second.
        if (isRequestShared)
            ((PlatformNetworking)Client).UseSharedIWebRequest(new PlatformWebRequest());
        // The first two answers lead the first call from cloud.test over other.test to store.test;
        // the other two end the calls.
        Server.Script(WebAnswer.Redirect("https://other.test/b"), WebAnswer.Redirect("https://store.test/c"), new(), new());
        Client.SetPlatformHeader(Token, "secret");

        Send(Service);
        Send("https://metrics.test/d");

        // The decision is made anew for each host: other.test gets none of the platform's headers,
        // and store.test, reached from there, gets them again.
        Assert.Equal(
            [("cloud.test", true), ("other.test", false), ("store.test", true), ("metrics.test", false)],
            Server.Requests.Select(request => (request.Host, request.Headers.Keys.Any(name => name.StartsWith("Tessary")))));
    }

    /// <summary>
    /// Status 307 asks for the same method and body again. The relative location stays on host and
    /// TLS, so it is followed; another host or plain HTTP is not, and the caller gets the 307
    /// itself.
    /// </summary>
    [Theory]
    [InlineData("/moved", 200)]
    [InlineData("https://other.test/", 307)]
    [InlineData("http://cloud.test/", 307)]
    public void A_body_follows_a_redirect_only_to_the_same_host_under_tls(string location, int status)
    {
        Server.Script(WebAnswer.Redirect(location, 307), new WebAnswer());

        Assert.Equal(status, Send(Service, HTTPMethod.Post, body: "secret").StatusCode);
        // A string body is serialized like other bodies, so it arrives in JSON quotes. Two
        // requests carry it if the redirect was followed, otherwise one.
        Assert.Equal(status == 200 ? 2 : 1, Server.Requests.Count(request => request.Text == "\"secret\""));
    }

    [Theory]
    [MemberData(nameof(BadAnswers))]
    public void A_bad_answer_ends_its_call_once(string kind, int status, string? error, bool isUnreadable)
    {
        // The last case redirects to its own address, so the client has to give up by itself and
        // report the 302.
        Server.On("GET", kind switch
        {
            "html" => new(200, "<html>"),
            "empty" => new(),
            "wrong shape" => new(200, "[1]"),
            "json with 404" => new(404, """{"text":"gone"}"""),
            "cut off" => WebAnswer.CutOff,
            "aborted" => WebAnswer.Abort,
            "huge" => WebAnswer.Huge,
            "never" => WebAnswer.Never,
            _ => WebAnswer.Redirect(Service),
        });

        // No answer comes for "never", so options of its own have to end the wait.
        IPlatformNetworkResponse<Reply> response = Send(Service, options: kind == "never" ? new(1, 0, 3) : null);

        Assert.Equal((status, error, isUnreadable), (response.StatusCode, response.Error?.Message, response.DeserializationException != null));
    }

    [Fact]
    public void A_failing_server_is_asked_again_after_two_and_four_seconds_of_play_with_the_headers_of_that_moment()
    {
        var attempts = new CountingRequest();
        ((PlatformNetworking)Client).UseSharedIWebRequest(attempts);
        List<IPlatformNetworkResponse<Reply>> answers = [];

        Client.SendRequest<Reply>(HTTPMethod.Get, $"https://{PlatformServices.StoreHost}/", ThreeAttempts, callback: answers.Add);
        // Set after the first attempt was sent, so only the repeated attempts can carry it.
        Client.SetPlatformHeader(Token, "later");
        // The last attempt is due after six seconds; the remaining time would expose a fourth.
        Game.Run(seconds: 20);

        // Two seconds after the first attempt, then four more: 0, 2, 2 + 4 = 6. Rounding absorbs
        // the length of a frame.
        Assert.Equal([0, 2, 6], attempts.Times.Select(time => Math.Round(time)));
        Assert.Equal("later", attempts.Headers[Token]);
        // The caller hears once, after the last attempt, while the request is disposed after each
        // of the three.
        Assert.Equal((503, 3), (Assert.Single(answers).StatusCode, attempts.Disposals));
    }

    /// <summary>
    /// A 404 is final even with three attempts allowed. A 503 is repeated up to the allowed number,
    /// and an allowance of 0 still sends the request once.
    /// </summary>
    [Theory]
    [InlineData(404, 3, 1)]
    [InlineData(503, 0, 1)]
    [InlineData(503, 2, 2)]
    public void Only_the_servers_own_failures_are_worth_another_attempt(int status, int allowed, int attempts)
    {
        Server.On("GET", new WebAnswer(status));

        Assert.Equal(status, Send(Service, options: new(0, 0, allowed)).StatusCode);
        Assert.Equal(attempts, Server.Requests.Count);
    }

    [Theory]
    [InlineData(HTTPMethod.Get, Service, "GET method does not allow payload")]
    [InlineData(HTTPMethod.Unknown, Service, "Invalid HTTP method")]
    [InlineData(HTTPMethod.Post, "/accounts", "Invalid URL")]
    [InlineData(HTTPMethod.Post, "https://no host/", "Invalid URL")]
    public void What_cannot_be_sent_is_refused_at_once(HTTPMethod method, string url, string reason)
    {
        IPlatformNetworkResponse<Reply>? response = null;

        // The body is given in each case, which is what makes the GET invalid. No frame runs
        // before the check, so the callback must have been called inside SendRequest, with status
        // -1.
        Client.SendRequest<Reply>(method, url, body: 1, callback: answer => response = answer);

        Assert.Equal((-1, reason), (response?.StatusCode, response?.Error?.Message));
    }

    [Fact]
    public void A_server_with_a_wrong_certificate_is_told_nothing()
    {
        _ = Server;
        // Without its trusted root the test server's certificate fails the check. The TLS
        // handshake then breaks off before a request or token is sent, so the server records
        // nothing.
        Layer.Http.TrustedRoot = null;

        Assert.Equal("ConnectionError", Send(Service).Error?.Message);
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void A_token_of_several_lines_smuggles_in_no_header()
    {
        _ = Server;
        // Written out as it is, the line break would start a header of its own. The call has to
        // fail before anything is sent.
        Client.SetPlatformHeader(Token, "a\r\nAdmin: yes");

        Assert.Equal("ConnectionError", Send(Service).Error?.Message);
        Assert.Empty(Server.Requests);
    }

    /// <summary>
    /// Two ways to have no one to talk to: a test server that does not stand for the host, and no
    /// test server at all.
    /// </summary>
    [Theory]
    [InlineData("store.invalid", true)]
    [InlineData("localhost", false)]
    public void A_call_that_no_server_may_hear_is_answered_a_frame_later_without_a_socket_and_saying_so_is_no_fault(string host, bool hasTestServer)
    {
        if (hasTestServer)
            _ = Server;
        int? status = null;
        Client.SendRequest<Reply>(HTTPMethod.Get, $"https://{host}/", callback: response =>
        {
            status = response.StatusCode;
            // The callback logs an error that Game.Tolerated does not list, and the frame below
            // must still not throw for it.
            Platform.Logger.LogError($"No store: {response.Error?.Message}");
        });
        // The answer may not come inside SendRequest, so that callers see the same order as with a
        // real server.
        Assert.Null(status);

        Game.RunFrame();

        Assert.Equal(0, status);
        Assert.True(HasLogged(LogLevel.Error, "No store: ConnectionError"));
        Assert.False(Layer.Http.HasBeenOnline);
    }

    [Fact]
    public void A_platform_that_was_disposed_takes_nothing_from_any_answer()
    {
        // The answer would arrive in the next frame; disposing first has to drop it, or the
        // callback fails the test.
        Client.SendRequest<Reply>(HTTPMethod.Get, $"https://{PlatformServices.StoreHost}/", callback: _ => Assert.Fail());

        Platform.Dispose();

        Game.RunFrame();
    }

    [Fact]
    public void A_measurement_that_fails_costs_no_answer()
    {
        Server.Script(new WebAnswer(200, "{}"));
        // The histogram's own tags already include "method", which makes the recording of a
        // duration fail.
        Client.RequestDurationHistogram =
            Platform.Telemetry.Metrics.CreateHistogram("h", null, null, new Dictionary<string, string> { ["method"] = "" });

        Assert.Equal(200, Send(Service).StatusCode);
        Assert.True(HasLogged(LogLevel.Warning, "The duration of a request could not be recorded."));
    }

    [Fact]
    public void Native_code_gets_the_first_value_of_each_header_and_may_fail()
    {
        var mirror = new Mirror(Layer);
        // Put in place before Client is first used, so that the platform starts with it.
        Layer.Replace<IPlatformLibrary>(mirror);

        Client.SetPlatformHeader(new() { { "Two", "a" }, { "Two", "b" } }, isEnabledOnNative: true);

        Assert.Equal("""{"Two":"a"}""", mirror.Json);
        // Only native code is cut down to the first value. The client keeps both, joined with a
        // comma, and finds the header whatever the case of its name.
        Assert.Equal(new("Two", "a,b"), Client.GetPlatformHeaders()["two"]);
        Assert.True(HasLogged(LogLevel.Warning, "Header $Two contains multiple values"));
        // The exception from Mirror must end as a warning and not reach the caller of
        // SetPlatformHeader.
        Assert.True(HasLogged(LogLevel.Warning, "Platform headers (Two) could not be set on native layers. Error: cracked"));
    }

    /// <summary>
    /// Turns the callback into a return value through Game.Answer, so tests can read a call as if
    /// it were synchronous.
    /// </summary>
    IPlatformNetworkResponse<Reply> Send(
        string url, HTTPMethod method = HTTPMethod.Get, object? body = null, PlatformNetworkingOptions? options = null,
        NameValueCollection? query = null, NameValueCollection? headers = null) =>
        Game.Answer<IPlatformNetworkResponse<Reply>>(callback => Client.SendRequest(method, url, options, body, query, headers, callback));

    sealed record Reply(int Count, string? Text);

    sealed class Mirror(DesktopLayer layer) : DesktopPlatformLibrary(layer, TimeProvider.System)
    {
        public string? Json { get; private set; }

        public override void SetPlatformHeaderFromJSON(string json)
        {
            // Kept before the throw, so the test can see what was handed over as well as how the
            // failure is treated.
            Json = json;
            throw new InvalidOperationException("cracked");
        }
    }

    /// <summary>Fails in the next frame, so that only the game's time passes.</summary>
    sealed class CountingRequest : IPlatformWebRequest
    {
        public List<double> Times { get; } = [];
        public Dictionary<string, string> Headers { get; } = [];
        public int Disposals { get; private set; }
        public Uri? Uri { get; set; }
        public string Method { get; set; } = "";
        public int Timeout { get; set; }
        public MemoryStream? DownloadHandler { get; set; }
        public MemoryStream? UploadHandler { get; set; }
        public Func<Uri, IEnumerable<KeyValuePair<string, string>>>? RedirectHeaders { get; set; }

        /// <summary>
        /// Overwrites by name, so after several attempts the values of the last one remain.
        /// </summary>
        public void SetRequestHeader(string name, string value) => Headers[name] = value;

        public void SendWebRequest(Action<IPlatformWebRequestResponse> callback)
        {
            // Game time, not the machine's clock, so twenty seconds of waiting cost the test
            // hardly any real time.
            Times.Add(Time.Elapsed);
            Engine.Game.Current.Post(() => callback(new PlatformWebRequestResponse([], 503, "ProtocolError", IsError: true, IsTimeout: false)));
        }

        /// <summary>
        /// Only counts, because the same shared instance is sent again after it has been disposed.
        /// </summary>
        public void Dispose() => Disposals++;
    }
}
