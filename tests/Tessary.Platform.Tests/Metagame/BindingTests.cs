/*
 * Runs the Karrow client and its binding against ScriptedLibrary, a transport that makes no
 * network calls and records what it is told. The constructor puts that library in place, and the
 * first use of Client then starts the transport. From there a test raises events, answers,
 * failures or pushes through the library, and compares what reached the callbacks, the library's
 * call list or the log. Client and library share one handle, 7 in these tests, by which events
 * find their client.
 */
using System.Text;
using Karrow;
using static Karrow.KarrowConstants;

namespace Tessary.Platform.Tests.Metagame;

public sealed class BindingTests : PlatformTest
{
    readonly ScriptedLibrary _library = new();
    readonly List<string> _heard = [];

    public BindingTests() => Layer.Replace<IKarrowLibrary>(_library);

    /// <summary>
    /// Built on first use, so a test can set the library's Code or Handle beforehand. If the
    /// constructor throws, the field stays null and the next access tries again, which the refusal
    /// test relies on.
    /// </summary>
    KarrowClient Client => field ??= new(enableReconnect: true, certificateName: null, connectionTimeout: 4, new NullKarrowQueueDispatcher());

    IEnumerable<string> Lines => Logged.Select(entry => entry.Text);

    [Fact]
    public void The_transport_is_started_once_and_a_client_is_taken_down_once()
    {
        Client.Connect("host", 1, "");
        Client.Dispose();
        Client.Dispose();
        _ = new KarrowClient();

        // Two clients are made but "init" is recorded once. The second Dispose reaches no library
        // call; it just logs handle 0, because the first one has given up 7.
        Assert.Equal(
            [
                "init Disable 1 1.2.3", "create tls=False polling=False reconnect=True 4", "connect without a handshake",
                "disconnect", "remove 3", "destroy 7", "create tls=False polling=False reconnect=False 30",
            ],
            _library.Calls);
        Assert.Equal(["KarrowClient Disposed 7", "KarrowClient Disposed 0"], Lines);
    }

    [Fact]
    public void What_the_transport_refuses_is_thrown_in_the_bindings_own_words()
    {
        _library.Code = KcRcError;
        Assert.Equal("Cannot initialize log function", Refusal(() => _ = Client));

        (_library.Code, _library.Handle) = (KcRcOk, 0);
        // The return code is fine here, so it is the handle of 0 that counts as failure.
        Assert.Equal("Fail to create a client", Refusal(() => _ = Client));

        _library.Code = KcRcNoSuchFile;
        Assert.Equal(
            "AddPineedPublicKeyFromCertificateFile: code(-14)", Refusal(() => new KarrowBinding().AddPinnedPublicKeyFromCertificateFile("a.pem")));

        static string Refusal(Action call) => Assert.ThrowsAny<Exception>(call).Message;
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "Connected")]
    [InlineData(2, "FailToConnect one two")]
    [InlineData(3, "FailToConnect one two")]
    [InlineData(4, "Disconnected")]
    [InlineData(5, "Kicked,Disconnected")]
    [InlineData(6, "Disconnected one two")]
    [InlineData(7, "Error one two")]
    [InlineData(8, "")]
    [InlineData(9, "")]
    public void Events_become_states(int ev, string states)
    {
        // A state without an error leaves trailing blanks, which Trim removes. Event 5 is heard as
        // two states, while 0, 8 and 9 are not heard.
        Client.NetWorkStateChangedEvent += (state, error) => _heard.Add($"{state} {error?.Error} {error?.Description}".Trim());
        _library.Raise(_library.Handle, ev, "one", "two");

        Assert.Equal(states, string.Join(',', _heard));
        Assert.Empty(Lines);
    }

    [Theory]
    [InlineData("""{"code":"A-1","msg":"No"}""", "A-1 0")]
    [InlineData("""{"code":"A-1","msg":"No","metadata":{"by":"Wren"}}""", "A-1 1")]
    [InlineData("""{"code":"A-1","msg":"No","metadata":{"by":1}}""", KarrowInternalError)]
    [InlineData("""{"code":1,"msg":"No"}""", KarrowInternalError)]
    [InlineData("""{"code":"A-1"}""", KarrowInternalError)]
    [InlineData("[]", KarrowInternalError)]
    [InlineData("", KarrowInternalError)]
    public void An_error_record_in_JSON_ends_its_request_once_whatever_its_shape(string record, string heard)
    {
        (_library.SerializerName, Game.Tolerated) = (SerializerJson, [""]);
        // The first request has id 1, which Fail and Answer use below. Missing metadata arrives as
        // an empty map, hence "A-1 0"; a null one prints no count.
        Client.Request("route", _heard.Add, error => _heard.Add($"{error.Code} {error.Metadata?.Count}".Trim()));
        _library.Fail(_library.Handle, 1, new(KcRcServerError, Encoding.UTF8.GetBytes(record)));
        // A late answer to the failed request must add nothing to what was heard.
        _library.Answer(_library.Handle, 1, []);

        Assert.Equal([heard], _heard);
    }

    [Fact]
    public void Requests_and_routes_are_forgotten_apart()
    {
        Client.OnRoute("news", _heard.Add);
        Client.Request("route", _heard.Add, errorAction: null);
        // Drops the callback of request 1 but keeps the route, so "a" is heard and "c" is not.
        // Numbering goes on, so the next request has id 2.
        Client.ClearAllCallbacks();
        Client.Request("route", _heard.Add, errorAction: null);
        _library.Push(_library.Handle, "news", [(byte)'a']);
        Client.RemoveAllOnRouteEvents();
        _library.Push(_library.Handle, "news", [(byte)'b']);
        _library.Answer(_library.Handle, 1, [(byte)'c']);
        _library.Answer(_library.Handle, 2, [(byte)'d']);

        Assert.Equal(["a", "d"], _heard);
    }

    [Fact]
    public void With_any_log_level_the_binding_tells_all_that_it_does()
    {
        // Taken while the library still reports success; the failing code set below would
        // otherwise stop the client from being created.
        KarrowClient client = Client;
        KarrowClient.SetLogLevel(KarrowLogLevel.Error);
        _library.Code = KcRcInvalidState;
        client.Request("route", action: null, errorAction: null);
        client.Notify("route", "text");
        _library.Raise(_library.Handle, KcEvConnectError, "Refused", null);
        // No client has handle 99, and the last log line shows that handle behind "ev=".
        _library.Push(99, "news", []);

        Assert.Equal(
            [
                "request - failed to perform request code(-9)", "OnNotify | rc=code(-9)", "OnEvent - BEGIN ev=event(2) client=7",
                "OnEvent - msg=Refused", "OnEvent - main thread END", "OnEvent - END", "OnEvent - no listener fond for client ev=99",
            ],
            Lines);
        Assert.Equal("log Error", _library.Calls[^1]);
    }

    [Fact]
    public void The_transports_own_lines_are_information_with_their_level_in_front()
    {
        _ = Client;
        foreach (KarrowLogLevel level in Enum.GetValues<KarrowLogLevel>())
            _library.Log(level, "Hm");

        Assert.Equal(["[DEBUG] Hm", "[INFO] Hm", "[WARN] Hm", "[ERROR] Hm"], Lines);
        // The transport's level survives in the text alone: even an ERROR line is logged as Info.
        Assert.All(Logged, entry => Assert.Equal(LogLevel.Info, entry.Level));
    }
}
