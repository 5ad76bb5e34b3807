/*
 * Each Ask picks one server from the settings, sends it a single SNTP datagram and hands the time
 * in the reply to a callback. Ask chooses the host on the caller's thread and leaves the rest to
 * Query on the pool, which chains Find for the address and Exchange for the datagram. A null from
 * either step ends the query silently. Socket errors of the exchange reach the failed callback,
 * while lookup errors end in Find as warnings.
 */
using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using KVR.Desktop;
using Tessary.Platform;
using Tessary.Platform.Desktop;

namespace KVR.Clocks;

/// <summary>Asks the time servers in turn over SNTP, beginning with the second. A query waits for as long as the game runs.</summary>
sealed class NtpQueries
{
    const int Port = 123, MessageSize = 48, OffTime = 40;
    /// <summary>
    /// Binary 00 100 011: no leap warning, version 4, mode 3 for a client. The rest of the request
    /// stays zero.
    /// </summary>
    const byte Version4Client = 0x23;
    const string NoServer = "No NTP server found!";

    static readonly DateTime Era = new(1900, 1, 1);

    readonly Game _game = Game.Current;
    readonly CancellationTokenSource _life = new();
    int _lastServer;

    /// <summary>
    /// Lookup, connect, send and receive take this token, so the end of the game releases a query
    /// still waiting for its reply.
    /// </summary>
    public NtpQueries() => _game.Ended += _life.Cancel;

    /// <summary>Calls back on the pool, and not at all without an address or a usable reply.</summary>
    public void Ask(Action<DateTime> answered, Action<SocketException>? failed = null)
    {
        DesktopLayer layer = DesktopLayer.Current;
        IReadOnlyList<string> servers = layer.Settings.TimeServers;
        // Advances before use: with three servers the calls take 1, 2, 0, 1. The Max avoids a
        // division by zero on an empty list, for which the next line then finds no host.
        _lastServer = (_lastServer + 1) % Math.Max(1, servers.Count);
        if (servers.ElementAtOrDefault(_lastServer) is not { } host || PlatformSettings.IsNowhere(host))
        {
            _game.Post(() => WarnOffline(NoServer));
            return;
        }
        INameLookup names = layer.Library<INameLookup>(() => new DesktopNameLookup());
        Task.Run(() => Query(names, host, answered, failed)).Drop();
    }

    static void WarnOffline(string text)
    {
        using (Log.Expected())
            Log.Warning(text);
    }

    /// <summary>The time at which a reply was sent; a server that doesn't know it sends zeros.</summary>
    static DateTime? ReadTime(ReadOnlySpan<byte> reply)
    {
        if (reply.Length < MessageSize)
            return null;
        long seconds = BinaryPrimitives.ReadUInt32BigEndian(reply[OffTime..]);
        long fraction = BinaryPrimitives.ReadUInt32BigEndian(reply[(OffTime + 4)..]);
        // Must precede the era shift, which would turn an all-zero stamp into a plausible date in
        // 2036.
        if (seconds == 0 && fraction == 0)
            return null;
        // A clear top bit is read as the next era, so results span 1968 to 2104; a count of 10
        // means ten seconds after the rollover.
        if (seconds < 1L << 31)   // the count begins anew in February 2036
            seconds += 1L << 32;
        // The fraction counts 1/2^32 seconds: 0x80000000 * 1000 >> 32 gives 500 ms.
        return Era.AddTicks(((seconds * 1000) + ((fraction * 1000) >> 32)) * TimeSpan.TicksPerMillisecond);
    }

    async Task Query(INameLookup names, string host, Action<DateTime> answered, Action<SocketException>? failed)
    {
        try
        {
            if (await Find(names, host) is { } server && await Exchange(server) is { } time)
                answered(time);
        }
        catch (SocketException error)
        {
            failed?.Invoke(error);
        }
    }

    async Task<IPEndPoint?> Find(INameLookup names, string host)
    {
        try
        {
            if (await names.Find(host, Port, _life.Token) is { } server)
                return server;
            WarnOffline(NoServer);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Caught here, a failed lookup never reaches the failed callback; only cancellation
            // passes through.
            WarnOffline($"Exception occurred acquiring NTP server: {error.Message}");
        }
        return null;
    }

    async Task<DateTime?> Exchange(IPEndPoint server)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        byte[] message = new byte[MessageSize];
        message[0] = Version4Client;
        // Connecting a UDP socket sends nothing; it fixes the peer, so datagrams from other
        // addresses aren't received.
        await socket.ConnectAsync(server, _life.Token);
        await socket.SendAsync(message, _life.Token);
        int length = await socket.ReceiveAsync(message, _life.Token);
        // The reply overwrites the request in the same buffer, so only the received length may be
        // read.
        return ReadTime(message.AsSpan(0, length));
    }
}
