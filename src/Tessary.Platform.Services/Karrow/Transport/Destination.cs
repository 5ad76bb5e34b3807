using System.Net;
using System.Text;
using System.Text.Json;

namespace Karrow.Transport;

/// <summary>Whom a session calls, and what it says first.</summary>
/// <param name="Program">The platform, build number and version, with blanks between them.</param>
sealed record Destination(string Host, int Port, string Program, string Handshake)
{
    public Packet Hello => new(PacketKind.Hello, 0, Program, Encoding.UTF8.GetBytes(Handshake));

    public bool IsValid => !string.IsNullOrEmpty(Host) && Port is > IPEndPoint.MinPort and <= IPEndPoint.MaxPort && Hello.Fits;

    public bool HandshakeIsJson
    {
        get
        {
            try
            {
                // Handshakes leave most control characters unescaped, which the runtime's reader would refuse.
                JsonDocument.Parse(string.Concat(Handshake.Select(character => char.IsControl(character) ? ' ' : character))).Dispose();
                return true;
            }
            catch (JsonException)
            {
                return false;
            }
        }
    }

    /// <summary>Without the handshake, which holds the player's token.</summary>
    public override string ToString() => $"{Host}:{Port}";
}
