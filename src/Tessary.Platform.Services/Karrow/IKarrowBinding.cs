namespace Karrow;

/// <summary>A client's way to the transport. Clients are named by handles, and 0 is none.</summary>
public interface IKarrowBinding
{
    /// <summary>One for all bindings and clients of a game.</summary>
    IKarrowQueueDispatcher QueueDispatcher { get; set; }

    /// <summary>The listener isn't kept alive.</summary>
    long CreateClient(bool enableTls, bool enablePolling, bool enableReconnect, int connTimeout, IKarrowListener listener);

    void Connect(long client, string host, int port, string? handshakeOpts);

    void Disconnect(long client);

    /// <summary>Trusts the roots in a file of the content folder.</summary>
    void SetCertificateName(string name);

    void SetCertificatePath(string path);

    /// <summary>A request that the transport refuses fails inside this call.</summary>
    void Request(long client, string route, byte[]? msg, uint reqtId, int timeout);

    void Notify(long client, string route, byte[]? msg, int timeout);

    int Quality(long client);

    KarrowClientState State(long client);

    void Dispose(long client);

    ProtobufSerializer.SerializationFormat ClientSerializer(long client);

    /// <summary>Also switches the check of pinned keys on.</summary>
    void AddPinnedPublicKeyFromCertificateString(string caString);

    /// <summary>The same for a file of the content folder.</summary>
    void AddPinnedPublicKeyFromCertificateFile(string name);

    void SkipKeyPinCheck(bool shouldSkip);

    void ClearPinnedPublicKeys();
}
