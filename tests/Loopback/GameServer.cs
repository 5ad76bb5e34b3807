using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using Google.Protobuf;
using Tessary.Platform;

namespace Loopback;

/// <summary>A game server on the loopback address. It serves each line on a thread of its own, and refuses unknown routes with "SRV-404".</summary>
public sealed class GameServer : IDisposable
{
    public const string Host = "localhost";

    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentDictionary<string, Action<GameRequest>> _routes = [];
    readonly ConcurrentQueue<GameLine> _lines = [];
    readonly ConcurrentQueue<GameRequest> _requests = [];

    /// <param name="certificate">With one, it speaks TLS.</param>
    public GameServer(X509Certificate2? certificate = null)
    {
        _listener.Start();
        Port = ((IPEndPoint)_listener.LocalEndpoint).Port;
        Task.Run(() => Accept(certificate));
    }

    public int Port { get; }

    /// <summary>How it writes protocol-buffer messages and error records: "protobuf" or "json".</summary>
    public string Serializer { get; set; } = "protobuf";

    /// <summary>What it does with a hello.</summary>
    public Action<GameLine> Greet { get; set; } = line => line.Welcome();

    /// <summary>Off for a benchmark, whose memory would fill.</summary>
    public bool KeepsRequests { get; set; } = true;

    /// <summary>All so far, closed ones too.</summary>
    public IReadOnlyList<GameLine> Lines => [.. _lines];

    /// <summary>The latest.</summary>
    public GameLine Line => Lines[^1];

    /// <summary>All requests and notifications so far, in the order of their arrival.</summary>
    public IReadOnlyList<GameRequest> Requests => [.. _requests];

    /// <summary>Options that lead here, with a time limit that a busy machine can meet.</summary>
    public MetagameConnectionOptions Options() => new() { Host = Host, Port = Port, ConnectionTimeoutInSeconds = 60 };

    /// <summary>A request that is neither answered nor refused here is held, and can be answered later from <see cref="Requests"/>.</summary>
    public void On(string route, Action<GameRequest> serve) => _routes[route] = serve;

    public void On<T>(string route, Func<T, IMessage> answer) where T : IMessage, new() =>
        On(route, request => request.Answer(answer(request.Read<T>())));

    public void Dispose()
    {
        _listener.Stop();
        foreach (GameLine line in _lines)
            line.Cut();
    }

    internal void Serve(GameRequest request)
    {
        if (KeepsRequests)
            _requests.Enqueue(request);
        if (_routes.TryGetValue(request.Route, out Action<GameRequest>? serve))
            serve(request);
        else if (!request.IsNotification)
            request.Refuse("SRV-404", "No such route");
    }

    async Task Accept(X509Certificate2? certificate)
    {
        try
        {
            while (true)
            {
                var line = new GameLine(this, await _listener.AcceptSocketAsync(), certificate);
                _lines.Enqueue(line);
                new Thread(line.Listen) { IsBackground = true }.Start();
            }
        }
        catch (Exception stopped) when (stopped is SocketException or InvalidOperationException)
        {
        }
    }
}
