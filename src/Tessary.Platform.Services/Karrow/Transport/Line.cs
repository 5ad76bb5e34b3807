using System.Buffers;
using System.IO.Pipelines;
using System.Net.Security;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Karrow.Transport;

/// <summary>One TCP connection, from dialling to its end. Pool threads work the socket, and meet the game's thread only in two mailboxes.</summary>
sealed class Line
{
    /// <summary>With this many packets unread, the server has to wait.</summary>
    const int InboxSize = 1024;

    static readonly TimeSpan Linger = TimeSpan.FromSeconds(30);

    readonly Channel<Packet> _inbox = Channel.CreateBounded<Packet>(InboxSize);
    readonly Channel<byte[]> _outbox = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    readonly CancellationTokenSource _stop = new();
    Exception? _failure;
    bool _hasSpoken;

    /// <param name="trust">Without it, there is no TLS.</param>
    public Line(string host, int port, Trust? trust) => Task.Run(() => Run(host, port, trust)).Drop();

    public int Unread => _inbox.Reader.Count;

    /// <summary>What has ended the line. It is told only when all that arrived before has been taken.</summary>
    public Exception? Failure => _inbox.Reader.Completion.IsCompleted ? _failure : null;

    /// <summary>Whether even one byte has come since it was last asked.</summary>
    public bool HasSpoken() => Interlocked.Exchange(ref _hasSpoken, false);

    public bool TryTake(out Packet packet) => _inbox.Reader.TryRead(out packet);

    public void Send(Packet packet) => _outbox.Writer.TryWrite(packet.ToBytes());

    /// <summary>Hangs up once everything is sent, or when the server hasn't taken it for too long.</summary>
    public void Close()
    {
        _outbox.Writer.TryComplete();
        _stop.CancelAfter(Linger);
    }

    public void Abort() => _stop.Cancel();

    async Task Run(string host, int port, Trust? trust)
    {
        try
        {
            using var socket = new TcpClient { NoDelay = true };
            await socket.ConnectAsync(host, port, _stop.Token);
            await using Stream stream = trust is null ? socket.GetStream() : new SslStream(socket.GetStream());
            if (stream is SslStream tls)
                await tls.AuthenticateAsClientAsync(trust!.OptionsFor(host), _stop.Token);

            Task reading = Read(stream), writing = Write(stream);
            await Task.WhenAny(reading, writing);
            if (writing.IsFaulted)   // a server that has hung up may have answered or kicked before that
                await Task.WhenAny(reading);
            Abort();
            await Task.WhenAll(reading, writing);
        }
        catch (Exception error)
        {
            _failure = error;
        }
        finally
        {
            _inbox.Writer.Complete();
        }
    }

    async Task Read(Stream stream)
    {
        PipeReader pipe = PipeReader.Create(stream, new(leaveOpen: true));
        try
        {
            while (true)
            {
                ReadResult read = await pipe.ReadAsync(_stop.Token);
                _hasSpoken = true;
                ReadOnlySequence<byte> bytes = read.Buffer;
                OperationStatus status;
                while ((status = Packet.TryRead(ref bytes, out Packet packet)) == OperationStatus.Done)
                    await _inbox.Writer.WriteAsync(packet, _stop.Token);
                if (status == OperationStatus.InvalidData)
                    throw new InvalidDataException("The server sent something that is no packet.");
                if (read.IsCompleted)
                    throw new EndOfStreamException("The server has hung up.");
                pipe.AdvanceTo(bytes.Start, examined: bytes.End);
            }
        }
        finally
        {
            await pipe.CompleteAsync();
        }
    }

    async Task Write(Stream stream)
    {
        await foreach (byte[] packet in _outbox.Reader.ReadAllAsync(_stop.Token))
            await stream.WriteAsync(packet, _stop.Token);
    }
}
