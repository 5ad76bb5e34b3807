using System.Net;
using System.Net.Sockets;
using CorvaneCore.Logging;

namespace CorvaneCore.Network;

/// <summary>Finds servers on the local network by their calls, and calls out for one. A server's id is its address.</summary>
public sealed class NetworkManager : Component
{
    static readonly TimeSpan CallInterval = TimeSpan.FromSeconds(1), LongestSilence = TimeSpan.FromSeconds(2);
    static readonly ILogger Logger = LogManager.GetLogger("NetworkManager");

    readonly OrderedDictionary<string, DateTimeOffset> _serverIDs = [];
    DateTimeOffset _lastAnnounceTime = DateTimeOffset.MinValue;
    UdpClient? _udpClientListener, _udpClientAnnouncer;
    Task<UdpReceiveResult>? _receiveTask;

    public event Action<string>? ServerAdded, ServerRemoved;

    public bool IsListening { get; set; }

    public bool IsAnnouncing { get; set; }

    /// <summary>Where calls go; the component listens on the same port. Set it before the component is enabled.</summary>
    public IPEndPoint Audience { get; set; } = new(IPAddress.Broadcast, Client.DefaultPort);

    protected override void OnEnable()
    {
        _udpClientAnnouncer = new() { EnableBroadcast = true };
        _udpClientListener = new(Audience.Port);
    }

    protected override void OnUpdate()
    {
        DateTimeOffset now = Game.Clock.GetUtcNow();
        if (IsListening)
            Listen(now);
        if (IsAnnouncing && now - _lastAnnounceTime > CallInterval)
            Announce(now);
        ForgetTheSilent(now);
    }

    protected override void OnDisable()
    {
        _udpClientAnnouncer?.Dispose();
        _udpClientListener?.Dispose();
        _udpClientAnnouncer = _udpClientListener = null;
        _receiveTask = null;
    }

    /// <summary>Takes one datagram at most. What it says doesn't matter, only who sent it.</summary>
    void Listen(DateTimeOffset now)
    {
        _receiveTask ??= _udpClientListener?.ReceiveAsync();
        if (_receiveTask is not { IsCompleted: true } receive)
            return;
        _receiveTask = null;   // before looking at it, so that a failure is reported once

        string id = receive.GetAwaiter().GetResult().RemoteEndPoint.Address.ToString();
        if (!_serverIDs.ContainsKey(id))
            ServerAdded?.Invoke(id);
        _serverIDs[id] = now;
    }

    void Announce(DateTimeOffset now)
    {
        _lastAnnounceTime = now;
        try
        {
            _udpClientAnnouncer?.Send("Is anybody there"u8, Audience);
        }
        catch (SocketException error)
        {
            Logger.LogError($"Exception caught: {error}");
        }
    }

    void ForgetTheSilent(DateTimeOffset now)
    {
        for (int i = 0; i < _serverIDs.Count; i++)
        {
            (string id, DateTimeOffset heard) = _serverIDs.GetAt(i);
            if (now - heard <= LongestSilence)
                continue;
            _serverIDs.RemoveAt(i--);
            ServerRemoved?.Invoke(id);
        }
    }
}
