using System.Globalization;
using System.Net.Sockets;
using CorvaneCore.Logging;
using CorvaneCore.Network.Messages;

namespace CorvaneCore.Network;

/// <summary>A player's end of the connection to a <see cref="Server"/>. Use it only from the thread that logs in.</summary>
public sealed class Client
{
    public const int DefaultPort = 23672;

    readonly ILogger _logger = LogManager.GetLogger<Client>();
    CancellationTokenSource? _cts;
    MessageClient? _msgClient;

    /// <summary>Logs in and then hands on every message, until it is cancelled, logged out, or fails with the connection.</summary>
    /// <param name="endpoint">"host" or "host:port".</param>
    public async Task LoginAsync(string endpoint, string playerID, string playerName, Action<object> onMessage, CancellationToken ct)
    {
        _cts = CancellationTokenSource.CreateLinkedTokenSource(ct);
        CancellationToken token = _cts.Token;

        TcpClient connection = await Connect(endpoint.Split(':'), token);
        if (token.IsCancellationRequested)
        {
            _logger.LogInformation("Cancelled");
            connection.Dispose();
            return;
        }

        _logger.LogDebug("Connected, sending login request");
        MessageClient server = _msgClient = new(connection);
        server.Send(new LoginRequest(playerID, playerName));
        if (await server.ReceiveAsync(token) is not LoginResponse)
            throw new InvalidDataException("First message is not StartSession");
        _logger.LogInformation("Successfully logged in");

        while (true)
            onMessage(await server.ReceiveAsync(token));
    }

    /// <summary>Ends the task of <see cref="LoginAsync"/>.</summary>
    public void Logout() => _cts?.Cancel();

    /// <summary>Does nothing before there is a connection.</summary>
    public void Send<T>(T obj) where T : notnull => _msgClient?.Send(obj);

    async Task<TcpClient> Connect(string[] endpoint, CancellationToken token)
    {
        int port = endpoint.Length > 1 ? int.Parse(endpoint[1], CultureInfo.InvariantCulture) : DefaultPort;
        var connection = new TcpClient();
        _logger.LogDebug("Connecting");
        try
        {
            await connection.ConnectAsync(endpoint[0], port, token);
            return connection;
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }
}
