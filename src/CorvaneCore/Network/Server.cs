using System.Net;
using System.Net.Sockets;
using CorvaneCore.Logging;
using CorvaneCore.Network.Messages;

namespace CorvaneCore.Network;

/// <summary>
/// Hosts a game on the local network: lets players log in, hands on what they send, and sends to all of them.
/// It handles one event at a time and takes no locks, so use it only from the thread that started it.
/// </summary>
public sealed class Server
{
    readonly ILogger _logger = LogManager.GetLogger<Server>();
    readonly OrderedDictionary<string, (MessageClient Client, string Name)> _messageClients = [];

    /// <summary>
    /// The accept and the receives under way, each with what is to be done when it ends. Of several that have ended, the accept comes first,
    /// then the logins.
    /// </summary>
    readonly OrderedDictionary<Task, Action> _newcomers = [], _players = [];

    TcpListener? _tcpListener;

    /// <summary>The port that it listens on, which the system chooses if 0 was asked for; null when it doesn't listen.</summary>
    public int? Port => (_tcpListener?.LocalEndpoint as IPEndPoint)?.Port;

    /// <summary>Serves until <paramref name="ct"/> is cancelled. It goes on listening until <see cref="StopAccepting"/>.</summary>
    /// <param name="onJoin">Is given a player's id and name, and says whether they may come in.</param>
    public async Task StartAsync(
        int port, Func<string, string, bool> onJoin, Action<string> onLeave, Action<string, object> onMessage, CancellationToken ct)
    {
        _logger.LogInformation("Server started");
        _newcomers.Clear();   // what an earlier start has left
        _players.Clear();
        var listener = new TcpListener(IPAddress.Any, port) { ExclusiveAddressUse = false };
        listener.Start();
        _tcpListener = listener;
        AwaitConnection(new(onJoin, onLeave, onMessage, ct));

        Task cancelled = Task.Delay(Timeout.Infinite, ct);
        while (true)
        {
            Task ended = await Task.WhenAny([.. _newcomers.Keys, .. _players.Keys, cancelled]);
            if (!_newcomers.Remove(ended, out Action? handle) && !_players.Remove(ended, out handle))
                break;
            handle();
        }
        _logger.LogWarning("Cancelled");
    }

    /// <summary>Sends to the players in the order of their logins, and stops at the first failure.</summary>
    public void Broadcast<T>(T t) where T : notnull
    {
        foreach ((MessageClient client, _) in _messageClients.Values)
            client.Send(t);
    }

    /// <summary>Lets nobody else in. Those who are connected are served on.</summary>
    public void StopAccepting()
    {
        _tcpListener?.Stop();
        _tcpListener = null;
    }

    void AwaitConnection(Host host)
    {
        if (_tcpListener?.AcceptTcpClientAsync() is { } accept)
            _newcomers.Insert(0, accept, () => OnConnection(accept, host));
    }

    void OnConnection(Task<TcpClient> accept, Host host)
    {
        if (_tcpListener is null && !accept.IsCompletedSuccessfully)
        {
            _logger.LogDebug("TcpListener must have stopped");
            return;
        }
        var client = new MessageClient(accept.GetAwaiter().GetResult());
        _logger.LogDebug($"Client connected from {client.RemoteEndpoint}");
        Task<object> receive = client.ReceiveAsync(host.Token);
        _newcomers.Add(receive, () => OnFirstMessage(client, receive, host));
        AwaitConnection(host);
    }

    void OnFirstMessage(MessageClient client, Task<object> receive, Host host)
    {
        _logger.LogDebug($"Got message from pending client {client.RemoteEndpoint}");
        try
        {
            if (receive.GetAwaiter().GetResult() is not LoginRequest login)
                throw new InvalidDataException("Initial message is not Login");
            if (host.OnJoin(login.ID, login.Name))
            {
                Admit(client, login, host);
                return;
            }
            _logger.LogInformation($"Disconnected player {login.ID}: login rejected");
        }
        catch (Exception error)
        {
            _logger.LogWarning($"Client {client.RemoteEndpoint} exception: {error}");
        }
        client.Dispose();
    }

    void Admit(MessageClient client, LoginRequest login, Host host)
    {
        _messageClients.Add(login.ID, (client, login.Name));   // throws for an id that is taken, whose owner stays
        AwaitMessage(login.ID, host);
        client.Send(new LoginResponse());
        Broadcast(new ServerStatus(_messageClients.ToDictionary(player => player.Key, player => player.Value.Name), ""));
        _logger.LogInformation($"Login accepted for player {login.ID}");
    }

    void AwaitMessage(string id, Host host)
    {
        Task<object> receive = _messageClients[id].Client.ReceiveAsync(host.Token);
        _players.Add(receive, () => OnMessage(id, receive, host));
    }

    void OnMessage(string id, Task<object> receive, Host host)
    {
        try
        {
            object message = receive.GetAwaiter().GetResult();
            _logger.LogDebug($"Got message from player {id}");
            host.OnMessage(id, message);
            AwaitMessage(id, host);
        }
        catch (Exception error)
        {
            _logger.LogWarning($"Player {id} exception: {error}");
            _messageClients[id].Client.Dispose();
            _messageClients.Remove(id);
            host.OnLeave(id);
        }
    }

    /// <summary>Whoever started the server.</summary>
    sealed record Host(Func<string, string, bool> OnJoin, Action<string> OnLeave, Action<string, object> OnMessage, CancellationToken Token);
}
