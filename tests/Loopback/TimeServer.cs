using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using KVR.Desktop;
using Tessary.Platform.Desktop;

namespace Loopback;

/// <summary>Plays the ten time servers, "time0.test" to "time9.test", on one UDP port of the loopback address.</summary>
public sealed class TimeServer : INameLookup, IDisposable
{
    readonly UdpClient _socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    readonly ConcurrentQueue<string> _lookedUp = [];
    readonly ConcurrentQueue<byte[]> _requests = [];

    public TimeServer()
    {
        Address = (IPEndPoint)_socket.Client.LocalEndPoint!;
        Task.Run(Serve);
    }

    /// <summary>What each request is answered with; null is silence.</summary>
    public byte[]? Reply { get; set; }

    /// <summary>Where the names lead: here, unless they are sent elsewhere or nowhere.</summary>
    public IPEndPoint? Address { get; set; }

    /// <summary>With it, no name can be looked up.</summary>
    public Exception? LookupFailure { get; set; }

    /// <summary>Such as "time1.test:123".</summary>
    public IReadOnlyList<string> LookedUp => [.. _lookedUp];

    /// <summary>Those that were answered, or passed over in silence.</summary>
    public IReadOnlyList<byte[]> Requests => [.. _requests];

    /// <summary>A reply that holds nothing but its time of sending.</summary>
    public static byte[] Saying(uint seconds, uint fraction = 0)
    {
        byte[] reply = new byte[48];
        BinaryPrimitives.WriteUInt64BigEndian(reply.AsSpan(40), ((ulong)seconds << 32) | fraction);
        return reply;
    }

    /// <inheritdoc cref="Saying(uint, uint)"/>
    public static byte[] Saying(DateTimeOffset time) => Saying((uint)(time - new DateTimeOffset(1900, 1, 1, 0, 0, 0, TimeSpan.Zero)).TotalSeconds);

    /// <summary>Points the running game's clocks at this server.</summary>
    public void Attach()
    {
        DesktopLayer layer = DesktopLayer.Current;
        layer.Settings = layer.Settings with { TimeServers = [.. Enumerable.Range(0, 10).Select(number => $"time{number}.test")] };
        layer.Replace<INameLookup>(this);
    }

    public Task<IPEndPoint?> Find(string host, int port, CancellationToken token)
    {
        _lookedUp.Enqueue($"{host}:{port}");
        return LookupFailure is null ? Task.FromResult(Address) : throw LookupFailure;
    }

    public void Dispose() => _socket.Dispose();

    /// <summary>Ends with the exception of the closed socket.</summary>
    async Task Serve()
    {
        while (true)
        {
            UdpReceiveResult request = await _socket.ReceiveAsync();
            if (Reply is { } reply)
                await _socket.SendAsync(reply, request.RemoteEndPoint);
            _requests.Enqueue(request.Buffer);
        }
    }
}
