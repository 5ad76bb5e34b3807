/*
 * Gives each client a handle and passes calls on to the Session behind it. What the sessions share
 * lives here: the clock, the log, the trust in servers and the token that ends with the game.
 * Trust is immutable and replaced as a whole, so settings are best made before Connect, as a
 * session reads it when it dials. Apart from Destroy, nothing takes a session out, and a handle
 * that isn't in the dictionary makes the indexer throw KeyNotFoundException.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using static Karrow.KarrowConstants;

namespace Karrow.Transport;

/// <summary>The transport over TCP. It belongs to the game that made it, and closes its connections when that ends.</summary>
/// <param name="clock">Counts time-outs, heartbeats and the pauses of reconnecting.</param>
public sealed class TcpKarrowLibrary(TimeProvider clock) : IKarrowLibrary
{
    /// <summary>From code 0 downwards. None may end in three digits, which would pass for a server's status.</summary>
    static readonly string[] ReturnCodes =
    [
        "Ok", "Error", "Timeout", "InvalidJson", "InvalidArgument", "NoTransport", "InvalidThread", "TransportError", "InvalidRoute",
        "InvalidState", "NotFound", "Reset", "ServerError", "EventLoopError", "NoSuchFile",
    ];

    /// <summary>
    /// An event's number is its index here, so the order must match the constants.
    /// </summary>
    static readonly string[] Events =
    [
        "Push", "Connected", "ConnectError", "ConnectFailed", "Disconnect", "KickedByServer", "UnexpectedDisconnect", "ProtocolError",
        "ReconnectFailed", "ReconnectStarted",
    ];

    readonly Dictionary<long, Session> _sessions = [];
    readonly long _start = clock.GetTimestamp();
    NativeLogFunction? _log;
    KarrowLogLevel _logLevel = KarrowLogLevel.Disable;
    string _program = "";
    long _lastHandle;

    /// <summary>
    /// Pins start out skipped: added keys count once SkipKeyPinCheck(false) has been called.
    /// </summary>
    internal Trust Trust { get; private set; } = new(RootFile: null, PinnedKeys: [], SkipsPins: true);
    /// <summary>
    /// Taken when the library is made, so a game must be current by then.
    /// </summary>
    internal CancellationToken GameOver { get; } = Game.Current.Scenes.Persistent.Token;
    /// <summary>
    /// Seconds since the library was made; sessions compare their alarms and deadlines with it.
    /// </summary>
    internal double Now => clock.GetElapsedTime(_start).TotalSeconds;

    public int InitLogFunction(NativeLogFunction log)
    {
        _log = log;
        return KcRcOk;
    }

    /// <summary>
    /// Replaces the root file, even by null, but keeps the pinned keys and whether they are
    /// skipped.
    /// </summary>
    public void Init(KarrowLogLevel logLevel, string? caFile, string platform, string buildNumber, string version) =>
        (_logLevel, Trust, _program) = (logLevel, Trust with { RootFile = caFile }, $"{platform} {buildNumber} {version}");

    public void SetDefaultLogLevel(KarrowLogLevel logLevel) => _logLevel = logLevel;

    /// <summary>Nobody has to poll, whatever is asked for: each client takes its own turn in every frame.</summary>
    public long Create(bool enableTls, bool enablePolling, bool enableReconnect, int connectionTimeout)
    {
        // Handles start at 1 and aren't used again after Destroy.
        long handle = ++_lastHandle;
        _sessions.Add(handle, new(this, handle, enableTls, enableReconnect, connectionTimeout));
        return handle;
    }

    public int AddEventHandler(long client, NativeEventCallback handler) => _sessions[client].AddEventHandler(handler);

    public void RemoveEventHandler(long client, int handlerId) => _sessions[client].RemoveEventHandler(handlerId);

    public void SetPushHandler(long client, NativePushCallback handler) => _sessions[client].PushHandler = handler;

    /// <summary>
    /// A missing handshake becomes an empty JSON object, because Connect refuses one that isn't
    /// JSON.
    /// </summary>
    public int Connect(long client, string host, int port, string? handshake) =>
        _sessions[client].Connect(new(host, port, _program, handshake ?? "{}"));

    public void Disconnect(long client) => _sessions[client].Disconnect();

    /// <summary>
    /// A null payload becomes an empty body, since Packet measures and copies the body without a
    /// null check.
    /// </summary>
    public int Request(
        long client, string route, byte[]? payload, uint id, int timeout,
        Action<long, uint, byte[]> onAnswer, Action<long, uint, KarrowBindingError> onError) =>
        _sessions[client].Request(new(PacketKind.Request, id, route, payload ?? []), timeout, onAnswer, onError);

    /// <summary>The result says whether the line has taken it. Nothing more is waited for, so nothing can time out.</summary>
    public void Notify(long client, string route, byte[]? payload, int timeout, Action<KarrowBindingError> onResult) =>
        _sessions[client].Notify(new(PacketKind.Notification, 0, route, payload ?? []), onResult);

    public int Quality(long client) => _sessions[client].Quality;

    public int State(long client) => (int)_sessions[client].State;

    public void Destroy(long client)
    {
        // Comes first because it needs the session in the dictionary. Its reports still arrive
        // after the removal: the session's turns go on until the queue is empty.
        Disconnect(client);
        _sessions.Remove(client);
    }

    public string Serializer(long client) => _sessions[client].Serializer;

    /// <summary>
    /// A number outside the table, negative ones included, gives "Unknown".
    /// </summary>
    public string EventText(int ev) => Events.ElementAtOrDefault(ev) ?? "Unknown";

    /// <summary>
    /// Codes run downwards from 0, so -2 becomes index 2, "Timeout", while a positive code becomes
    /// a negative index and gives "Unknown".
    /// </summary>
    public string ReturnCodeText(int code) => ReturnCodes.ElementAtOrDefault(-code) ?? "Unknown";

    public int AddPinnedPublicKeyFromCertificateString(string certificate)
    {
        try
        {
            using X509Certificate2 pinned = X509Certificate2.CreateFromPem(certificate);
            // Adds to the pinned keys: with several, one match anywhere in the server's chain is
            // enough.
            Trust = Trust.Pinning(pinned);
            return KcRcOk;
        }
        catch (CryptographicException)
        {
            // Text that holds no readable certificate leaves the trust as it was.
            return KcRcInvalidArg;
        }
    }

    public int AddPinnedPublicKeyFromCertificateFile(string path) =>
        File.Exists(path) ? AddPinnedPublicKeyFromCertificateString(File.ReadAllText(path)) : KcRcNoSuchFile;

    public void SkipKeyPinCheck(bool shouldSkip) => Trust = Trust with { SkipsPins = shouldSkip };

    /// <summary>
    /// With no pins left, IsPinned accepts any chain; the server must still be vouched for.
    /// </summary>
    public void ClearPinnedPublicKeys() => Trust = Trust with { PinnedKeys = [] };

    /// <summary>
    /// Just notes the path. The file is read in Trust.OptionsFor, so a wrong path doesn't show
    /// here.
    /// </summary>
    public void SetCaFile(string path) => Trust = Trust with { RootFile = path };

    internal void Log(KarrowLogLevel level, string line)
    {
        // Levels compare by their numbers. Lines logged before InitLogFunction are dropped.
        if (level >= _logLevel)
            _log?.Invoke(level, line);
    }
}
