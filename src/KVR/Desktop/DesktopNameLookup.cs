/*
 * Resolves a host to its first IPv4 address; an empty answer gives null, but a resolver error is
 * thrown.
 */
using System.Net;
using System.Net.Sockets;

namespace KVR.Desktop;

/// <summary>Asks the system's resolver.</summary>
sealed class DesktopNameLookup : INameLookup
{
    public async Task<IPEndPoint?> Find(string host, int port, CancellationToken token) =>
        await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork, token) is [var first, ..] ? new(first, port) : null;
}
