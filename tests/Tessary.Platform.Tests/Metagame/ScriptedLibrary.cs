/*
 * Plays the native transport without a network, so that a test can take the server's part by hand.
 * Setup and connection calls go into one list as short lines of text, in the order they came,
 * while the delegates that a client hands over are kept for the test to invoke. Such a delegate is
 * null until the client has made the call that registers it. One shared return code steers the
 * calls that report one, so it must be set before the call it is meant for.
 */
using Karrow;

namespace Tessary.Platform.Tests.Metagame;

/// <summary>A transport for one client. It notes its calls, returns what the test has set, and lets the test call back.</summary>
sealed class ScriptedLibrary : IKarrowLibrary
{
    public List<string> Calls { get; } = [];

    /// <summary>The return code of every call that has one.</summary>
    public int Code { get; set; }

    public long Handle { get; set; } = 7;
    public string? SerializerName { get; set; }

    public NativeLogFunction Log { get; private set; } = null!;
    public NativeEventCallback Raise { get; private set; } = null!;
    public NativePushCallback Push { get; private set; } = null!;
    public Action<long, uint, byte[]> Answer { get; private set; } = null!;
    public Action<long, uint, KarrowBindingError> Fail { get; private set; } = null!;

    public int InitLogFunction(NativeLogFunction log)
    {
        Log = log;
        return Code;
    }

    public void Init(KarrowLogLevel logLevel, string? caFile, string platform, string buildNumber, string version) =>
        Note($"init {logLevel} {buildNumber} {version}");

    public long Create(bool enableTls, bool enablePolling, bool enableReconnect, int connectionTimeout)
    {
        Note($"create tls={enableTls} polling={enablePolling} reconnect={enableReconnect} {connectionTimeout}");
        return Handle;
    }

    /// <summary>
    /// Only the latest handler is kept. The id is fixed, so a client that hands it back to
    /// RemoveEventHandler is noted as "remove 3".
    /// </summary>
    public int AddEventHandler(long client, NativeEventCallback handler)
    {
        Raise = handler;
        return 3;
    }

    /// <summary>
    /// Keeps the callbacks of the latest request alone, even when Code reports a failure, and
    /// leaves no line in Calls. The id is dropped, so a test must supply it when it invokes Answer
    /// or Fail.
    /// </summary>
    public int Request(
        long client, string route, byte[]? payload, uint id, int timeout,
        Action<long, uint, byte[]> onAnswer, Action<long, uint, KarrowBindingError> onError)
    {
        (Answer, Fail) = (onAnswer, onError);
        return Code;
    }

    /// <summary>
    /// Calls back before it returns, whatever Code is.
    /// </summary>
    public void Notify(long client, string route, byte[]? payload, int timeout, Action<KarrowBindingError> onResult) => onResult(new(Code));
    public void SetPushHandler(long client, NativePushCallback handler) => Push = handler;
    public void RemoveEventHandler(long client, int handlerId) => Note($"remove {handlerId}");
    /// <summary>
    /// A null handshake gets words of its own, which tells it from an empty one.
    /// </summary>
    public int Connect(long client, string host, int port, string? handshake) => Note($"connect {handshake ?? "without a handshake"}");
    public void Disconnect(long client) => Note("disconnect");
    public void Destroy(long client) => Note($"destroy {client}");
    public void SetDefaultLogLevel(KarrowLogLevel logLevel) => Note($"log {logLevel}");
    public string? Serializer(long client) => SerializerName;
    public string EventText(int ev) => $"event({ev})";
    public string ReturnCodeText(int code) => $"code({code})";
    public int AddPinnedPublicKeyFromCertificateFile(string path) => Code;

    int IKarrowLibrary.Quality(long client) => throw new NotSupportedException();
    int IKarrowLibrary.State(long client) => throw new NotSupportedException();
    int IKarrowLibrary.AddPinnedPublicKeyFromCertificateString(string certificate) => throw new NotSupportedException();
    void IKarrowLibrary.SkipKeyPinCheck(bool shouldSkip) => throw new NotSupportedException();
    void IKarrowLibrary.ClearPinnedPublicKeys() => throw new NotSupportedException();
    void IKarrowLibrary.SetCaFile(string path) => throw new NotSupportedException();

    int Note(string call)
    {
        Calls.Add(call);
        return Code;
    }
}
