namespace Karrow;

/// <summary>
/// The transport below the binding. Numbers that it returns are the return codes of <see cref="KarrowConstants"/>, unless said otherwise.
/// It calls back on the game's thread, never inside the call that was the cause, and changes its state before it tells of the change.
/// </summary>
public interface IKarrowLibrary
{
    int InitLogFunction(NativeLogFunction log);

    /// <summary>The three texts describe this program to the server.</summary>
    void Init(KarrowLogLevel logLevel, string? caFile, string platform, string buildNumber, string version);

    void SetDefaultLogLevel(KarrowLogLevel logLevel);

    /// <summary>Returns the new client's handle, or 0. Time-outs are seconds, here and below.</summary>
    long Create(bool enableTls, bool enablePolling, bool enableReconnect, int connectionTimeout);

    /// <summary>Returns the id by which it is removed.</summary>
    int AddEventHandler(long client, NativeEventCallback handler);

    void RemoveEventHandler(long client, int handlerId);

    void SetPushHandler(long client, NativePushCallback handler);

    int Connect(long client, string host, int port, string? handshake);

    void Disconnect(long client);

    /// <summary>Unless the request is refused, exactly one of the callbacks follows, whatever happens to the connection or the client.</summary>
    int Request(
        long client, string route, byte[]? payload, uint id, int timeout,
        Action<long, uint, byte[]> onAnswer, Action<long, uint, KarrowBindingError> onError);

    void Notify(long client, string route, byte[]? payload, int timeout, Action<KarrowBindingError> onResult);

    /// <summary>The milliseconds that the last heartbeat took there and back, or -1 before the first.</summary>
    int Quality(long client);

    /// <summary>Returns the number of a <see cref="KarrowClientState"/>.</summary>
    int State(long client);

    void Destroy(long client);

    /// <summary>The name of the form in which the server wants protocol-buffer messages.</summary>
    string? Serializer(long client);

    string EventText(int ev);

    string ReturnCodeText(int code);

    int AddPinnedPublicKeyFromCertificateString(string certificate);

    int AddPinnedPublicKeyFromCertificateFile(string path);

    void SkipKeyPinCheck(bool shouldSkip);

    void ClearPinnedPublicKeys();

    void SetCaFile(string path);
}
