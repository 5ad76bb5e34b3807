/*
 * Runs a real MessageClient against a plain TCP peer on the loopback interface, so that the tests
 * read and write raw bytes at the far end. The constructor joins the two sockets, one test reads
 * what Send wrote, and the others push text through PeerSends and await ReceiveAsync.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using CorvaneCore.Network;
using CorvaneCore.Network.Messages;

namespace CorvaneCore.Tests.Network;

/// <summary>What travels on the wire, and what a peer may not send.</summary>
public sealed class MessageClientTests : IDisposable
{
    const string Login = "CorvaneCore.Network.Messages.LoginRequest";

    readonly TcpClient _peer = new();
    readonly MessageClient _client;

    public MessageClientTests()
    {
        // Port 0 lets the system choose a free port. Connect returns once the listening socket has
        // queued the connection, so one thread can connect first and accept afterwards.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _peer.Connect((IPEndPoint)listener.LocalEndpoint);
        _client = new(listener.AcceptTcpClient());
    }

    /// <summary>
    /// Each text breaks one rule. The limits are probed one past their edge, and the short read
    /// announces 20 characters but sends 5.
    /// </summary>
    public static TheoryData<string, string> Refusals => new()
    {
        { "", "Null header" },
        { "hello\n", "Unable to parse header" },
        { "System.Diagnostics.Process 2\n{}", "Unable to get type System.Diagnostics.Process" },
        { $"{Login} 1025\n", "Message is too big (1025 bytes)" },
        { $"{Login} 20\n{{\"ID\"", "Short read" },
        { $"{Login} 4\nnull", "Deserialized to null: null" },
        { new string('x', 1025), "Header is too long (more than 1024 characters)" },
    };

    public void Dispose()
    {
        _client.Dispose();
        _peer.Dispose();
    }

    [Fact]
    public void A_message_is_a_header_line_and_compact_json()
    {
        _client.Send(new PlayerAction(3, 1, [7, 9]));
        // ReadToEnd returns only at the end of the stream, so the client has to close its side
        // first.
        _client.Dispose();

        Assert.Equal(
            "CorvaneCore.Network.Messages.PlayerAction 47\n{\"RoundNumber\":3,\"PlayerIndex\":1,\"Cards\":[7,9]}",
            new StreamReader(_peer.GetStream()).ReadToEnd());
    }

    [Theory]
    [InlineData("\n")]
    [InlineData("\r")]
    [InlineData("\r\n")]
    [InlineData(" and more\n")]
    public async Task Lengths_count_characters_whatever_ends_the_header(string headerEnd)
    {
        // The JSON is 23 characters but 24 bytes, because ë takes two in UTF-8. The second copy is
        // misread if the first leaves or takes one character too many.
        string frame = $"{Login} 23{headerEnd}{{\"ID\":\"7\",\"Name\":\"Zoë\"}}";
        PeerSends(frame + frame);

        Assert.Equal(new LoginRequest("7", "Zoë"), await _client.ReceiveAsync(default));
        Assert.Equal(new LoginRequest("7", "Zoë"), await _client.ReceiveAsync(default));
    }

    [Theory]
    [MemberData(nameof(Refusals))]
    public async Task Nonsense_is_refused(string sent, string reason)
    {
        PeerSends(sent);

        Assert.Equal(reason, (await Assert.ThrowsAsync<InvalidDataException>(() => _client.ReceiveAsync(default))).Message);
    }

    void PeerSends(string text)
    {
        _peer.GetStream().Write(Encoding.UTF8.GetBytes(text));
        // Ending the stream turns missing text into an end of input; otherwise the receiver would
        // wait for more.
        _peer.Client.Shutdown(SocketShutdown.Send);
    }
}
