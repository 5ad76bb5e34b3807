using System.Collections.Frozen;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using CorvaneCore.Logging;
using CorvaneCore.Network.Messages;

namespace CorvaneCore.Network;

/// <summary>
/// One TCP connection that carries messages. Each is a line "TypeName length", followed by that many characters of JSON.
/// Sending and receiving may overlap; two sends, or two receives, may not. After a failed receive the connection is of no more use.
/// </summary>
public class MessageClient : IDisposable
{
    // All in characters.
    public const int MAX_PAYLOAD_SIZE = 1024, MAX_RECV_SIZE = 1024, MAX_SEND_SIZE = 1024, MAX_HEADER_SIZE = 1024;

    // A peer can name these types and no others.
    static readonly FrozenDictionary<string, Type> MessageTypes =
        new[] { typeof(LoginRequest), typeof(LoginResponse), typeof(ServerStatus), typeof(PlayerAction) }.ToFrozenDictionary(type => type.FullName!);

    static int _instanceCount;

    readonly ILogger _logger = LogManager.GetLogger($"{typeof(MessageClient).FullName} #{Interlocked.Increment(ref _instanceCount) - 1}");
    readonly char[] _buffer = new char[MAX_RECV_SIZE];
    readonly TcpClient _tcpClient;
    readonly StreamReader _reader;
    readonly StreamWriter _writer;
    bool _isAfterCarriageReturn;
    bool _isDisposed;

    /// <summary>Takes over an open connection.</summary>
    public MessageClient(TcpClient tcpClient)
    {
        _tcpClient = tcpClient;
        RemoteEndpoint = tcpClient.Client.RemoteEndPoint;
        _reader = new(tcpClient.GetStream());
        _writer = new(tcpClient.GetStream()) { NewLine = "\n" };
    }

    public EndPoint? RemoteEndpoint { get; }

    public void Send<T>(T obj) where T : notnull
    {
        using IDisposable scope = _logger.BeginScope("Send<T>");
        string json = JsonSerializer.Serialize(obj, obj.GetType());
        string header = $"{obj.GetType().FullName} {json.Length}";
        _writer.WriteLine(header);
        _logger.LogDebug(header);

        int total = 0;
        foreach (char[] piece in json.Chunk(MAX_SEND_SIZE))
        {
            _writer.Write(piece);
            _writer.Flush();
            total += piece.Length;
            _logger.LogTrace($"Wrote {piece.Length} bytes - total {total}/{json.Length}");
        }
    }

    /// <exception cref="InvalidDataException">The peer has gone, or sent something that is no message.</exception>
    public async Task<object> ReceiveAsync(CancellationToken ct)
    {
        using IDisposable scope = _logger.BeginScope("ReceiveAsync");
        string header = await ReadHeader(ct);
        _logger.LogDebug(header);

        if (header.Split(' ') is not [string typeName, string length, ..])
            throw new InvalidDataException("Unable to parse header");
        if (!MessageTypes.TryGetValue(typeName, out Type? type))
            throw new InvalidDataException($"Unable to get type {typeName}");
        int size = int.Parse(length, CultureInfo.InvariantCulture);
        if (size > MAX_PAYLOAD_SIZE)
            throw new InvalidDataException($"Message is too big ({size} bytes)");

        string json = await ReadBody(size, ct);
        return JsonSerializer.Deserialize(json, type) ?? throw new InvalidDataException($"Deserialized to null: {json}");
    }

    public virtual void Dispose()
    {
        if (_isDisposed)
            return;
        _isDisposed = true;
        _tcpClient.Dispose();   // and with it the stream; every send has flushed the writer
        _logger.LogTrace("Disposed");
        GC.SuppressFinalize(this);
    }

    /// <summary>Reads a line character by character: the reader's own lines grow for as long as a peer cares to send.</summary>
    async Task<string> ReadHeader(CancellationToken ct)
    {
        var line = new StringBuilder();
        while (await _reader.ReadAsync(_buffer.AsMemory(0, 1), ct) > 0)
        {
            _isAfterCarriageReturn = _buffer[0] == '\r';
            if (_buffer[0] is '\r' or '\n')
                return line.ToString();
            if (line.Append(_buffer[0]).Length > MAX_HEADER_SIZE)
                throw new InvalidDataException($"Header is too long (more than {MAX_HEADER_SIZE} characters)");
        }
        return line.Length > 0 ? line.ToString() : throw new InvalidDataException("Null header");
    }

    async Task<string> ReadBody(int size, CancellationToken ct)
    {
        for (int total = 0; total < size;)
        {
            // After a carriage return the first character is read alone, since it may be the rest of the header's line end.
            int count = await _reader.ReadAsync(_buffer.AsMemory(total, _isAfterCarriageReturn ? 1 : size - total), ct);
            if (count == 0)
                throw new InvalidDataException("Short read");
            total += _isAfterCarriageReturn && _buffer[0] == '\n' ? 0 : count;
            _isAfterCarriageReturn = false;
            _logger.LogTrace($"Read {count} bytes - total {total}/{size}");
        }
        return new(_buffer, 0, size);
    }
}
