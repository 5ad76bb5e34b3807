/*
 * Speaks the server's side of a binary packet protocol over one socket, with or without TLS. The
 * server runs Listen on a thread of the line's own, which reads packet after packet and hands each
 * to Receive; that one records the hello, passes requests to the server or echoes heartbeats.
 * Everything outgoing ends in SendRaw, whose lock lets other threads send too. When the connection
 * ends, the read throws, and Listen closes the stream and marks the line as no longer open.
 */
using System.Buffers.Binary;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Google.Protobuf;

namespace Loopback;

/// <summary>One client's line to a <see cref="GameServer"/>. It shares no code with the transport, and so proves that one's README.</summary>
public sealed class GameLine
{
    /// <summary>
    /// The numbers go over the wire, from 1 for Hello to 9 for Heartbeat, so the order must not
    /// change.
    /// </summary>
    internal enum Kind : byte { Hello = 1, Welcome, Request, Answer, Error, Notification, Push, Kick, Heartbeat }

    readonly GameServer _server;
    readonly Socket _socket;
    readonly X509Certificate2? _certificate;
    readonly Stream _stream;
    /// <summary>
    /// Held for a whole packet, as answers may come from several threads, and an SslStream allows
    /// only one write at a time.
    /// </summary>
    readonly Lock _writing = new();

    internal GameLine(GameServer server, Socket socket, X509Certificate2? certificate)
    {
        (_server, _socket, _certificate, socket.NoDelay) = (server, socket, certificate, true);
        // Owning the socket means that disposing the stream at the end of Listen closes it too.
        var plain = new NetworkStream(socket, ownsSocket: true);
        _stream = certificate is null ? plain : new SslStream(plain);
    }

    /// <summary>The two parts of the hello, once it has come.</summary>
    public (string Program, string Handshake)? Hello { get; private set; }

    public bool IsOpen { get; private set; } = true;

    /// <summary>While it is, nothing goes out: no answer, and no echo of a heartbeat.</summary>
    public bool IsMute { get; set; }

    internal bool SpeaksJson => _server.Serializer == "json";

    public void Welcome() => Send(Kind.Welcome, 0, _server.Serializer, []);

    public void Push(string route, IMessage message) => Send(Kind.Push, 0, route, Encode(message));

    public void Push(string route, string text) => Send(Kind.Push, 0, route, Encoding.UTF8.GetBytes(text));

    /// <summary>Hanging up is left to the client.</summary>
    public void Kick() => Send(Kind.Kick, 0, "", []);

    /// <summary>
    /// Shutting down instead of disposing makes the pending read in Listen meet the end of the
    /// stream, so that the clean-up happens there.
    /// </summary>
    public void Cut() => IgnoringTheEnd(() => _socket.Shutdown(SocketShutdown.Both));

    /// <summary>Any bytes, packets or not.</summary>
    public void SendRaw(byte[] bytes) => IgnoringTheEnd(() =>
    {
        lock (_writing)
            _stream.Write(IsMute ? [] : bytes);
    });

    internal byte[] Encode(IMessage message) => SpeaksJson ? Encoding.UTF8.GetBytes(JsonFormatter.Default.Format(message)) : message.ToByteArray();

    internal void Send(Kind kind, uint id, string text, byte[] body)
    {
        byte[] textBytes = Encoding.UTF8.GetBytes(text);
        // Layout: 4 bytes of length, 1 of kind, 4 of id, 2 of text length, then text and body. The
        // length doesn't count itself: an empty heartbeat has 11 bytes and says 7.
        byte[] packet = [0, 0, 0, 0, (byte)kind, 0, 0, 0, 0, 0, 0, .. textBytes, .. body];
        BinaryPrimitives.WriteInt32BigEndian(packet, packet.Length - 4);
        BinaryPrimitives.WriteUInt32BigEndian(packet.AsSpan(5), id);
        BinaryPrimitives.WriteUInt16BigEndian(packet.AsSpan(9), (ushort)textBytes.Length);
        SendRaw(packet);
    }

    /// <summary>
    /// The TLS handshake also happens here, so a slow client doesn't keep the server from accepting
    /// others.
    /// </summary>
    internal void Listen()
    {
        IgnoringTheEnd(() =>
        {
            (_stream as SslStream)?.AuthenticateAsServer(_certificate!);
            while (true)
                Receive(Read(BinaryPrimitives.ReadInt32BigEndian(Read(4))));
        });
        _stream.Dispose();
        IsOpen = false;
    }

    /// <summary>
    /// Only the ways in which a connection ends are swallowed; other exceptions, such as a route's
    /// own, get through.
    /// </summary>
    static void IgnoringTheEnd(Action work)
    {
        try
        {
            work();
        }
        catch (Exception end) when (end is IOException or SocketException or ObjectDisposedException or AuthenticationException)
        {
        }
    }

    byte[] Read(int count)
    {
        byte[] bytes = new byte[count];
        _stream.ReadExactly(bytes);
        return bytes;
    }

    void Receive(byte[] packet)
    {
        // Offsets are 4 lower than in Send, because the length has already been read off.
        int textLength = BinaryPrimitives.ReadUInt16BigEndian(packet.AsSpan(5));
        (string text, byte[] body) = (Encoding.UTF8.GetString(packet, 7, textLength), packet[(7 + textLength)..]);
        switch ((Kind)packet[0])
        {
            case Kind.Hello:
                // Set before the greeting, which may want to look at it.
                Hello = (text, Encoding.UTF8.GetString(body));
                _server.Greet(this);
                break;
            case Kind.Request or Kind.Notification:
                _server.Serve(new(this, BinaryPrimitives.ReadUInt32BigEndian(packet.AsSpan(1)), text, body));
                break;
            case Kind.Heartbeat:
                Send(Kind.Heartbeat, 0, "", []);
                break;
            default:
                // An IOException counts as an end of the line, so Listen hangs up on such a
                // client.
                throw new IOException($"A client has no business sending a packet of the kind {packet[0]}.");
        }
    }
}
