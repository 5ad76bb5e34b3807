/*
 * Gives callers an ordinary object behind IKarrowBinding, while clients, dispatcher and settings
 * live in the shared StaticKarrowBinding. Several instances that hold the same one therefore act
 * as one, and a handle made through one works through the others.
 */
namespace Karrow;

/// <summary>Passes everything on to its game's <see cref="StaticKarrowBinding"/>.</summary>
public sealed class KarrowBinding : IKarrowBinding
{
    /// <summary>
    /// Looked up once, at construction. A later change of Current doesn't reach this instance.
    /// </summary>
    readonly StaticKarrowBinding _shared = StaticKarrowBinding.Current;

    /// <summary>
    /// Setting it affects all bindings that share the same object.
    /// </summary>
    public IKarrowQueueDispatcher QueueDispatcher
    {
        get => _shared.QueueDispatcher;
        set => _shared.QueueDispatcher = value;
    }

    public long CreateClient(bool enableTls, bool enablePolling, bool enableReconnect, int connTimeout, IKarrowListener listener) =>
        _shared.CreateClient(enableTls, enablePolling, enableReconnect, connTimeout, listener);

    public void Connect(long client, string host, int port, string? handshakeOpts) => _shared.Connect(client, host, port, handshakeOpts);

    public void Disconnect(long client) => _shared.Disconnect(client);

    /// <summary>
    /// Takes no client handle, as do the other certificate and pinning calls: the setting isn't
    /// addressed to a single client.
    /// </summary>
    public void SetCertificateName(string name) => _shared.SetCertificateName(name);

    public void SetCertificatePath(string path) => _shared.SetCertificatePath(path);

    public void Request(long client, string route, byte[]? msg, uint reqtId, int timeout) => _shared.Request(client, route, msg, reqtId, timeout);

    public void Notify(long client, string route, byte[]? msg, int timeout) => _shared.Notify(client, route, msg, timeout);

    public int Quality(long client) => _shared.Quality(client);

    public KarrowClientState State(long client) => _shared.State(client);

    /// <summary>
    /// Ends one client, not this binding, which holds nothing of its own to release.
    /// </summary>
    public void Dispose(long client) => _shared.Dispose(client);

    public ProtobufSerializer.SerializationFormat ClientSerializer(long client) => _shared.ClientSerializer(client);

    public void AddPinnedPublicKeyFromCertificateString(string caString) => _shared.AddPinnedPublicKeyFromCertificateString(caString);

    public void AddPinnedPublicKeyFromCertificateFile(string name) => _shared.AddPinnedPublicKeyFromCertificateFile(name);

    public void SkipKeyPinCheck(bool shouldSkip) => _shared.SkipKeyPinCheck(shouldSkip);

    public void ClearPinnedPublicKeys() => _shared.ClearPinnedPublicKeys();

    /// <summary>
    /// Not a member of IKarrowBinding, so callers need this type itself.
    /// </summary>
    public void SetLogLevel(KarrowLogLevel level) => _shared.SetLogLevel(level);
}
