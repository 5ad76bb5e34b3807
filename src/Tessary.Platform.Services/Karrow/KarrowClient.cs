/*
 * Lets game code send requests and notifications over one connection and hear answers and pushes,
 * by way of an IKarrowBinding. Each request takes the next number, encodes its message, stores its
 * callbacks in the EventManager under that number and goes to the binding; the answer comes back
 * through OnRequestResponse or OnRequestError with the same number. Pushes arrive in
 * OnUserDefinedPush and are looked up by route, and changes of the connection are raised as
 * NetWorkStateChangedEvent. The overloads differ mainly in the serializer they choose. After
 * Dispose the client id is 0 and new requests fail at once.
 */
using Google.Protobuf;
using static Karrow.KarrowConstants;

namespace Karrow;

/// <summary>Numbers requests, pairs them with their answers, and hands pushes to the handlers of their routes.</summary>
public sealed class KarrowClient : IKarrowClient, IKarrowListener
{
    /// <summary>In seconds.</summary>
    public const int DEFAULT_CONNECTION_TIMEOUT = 30;

    static readonly LegacyJsonSerializer Text = new();

    /// <summary>
    /// Taken while the client is constructed, since the finalizer runs on a thread of its own and
    /// needs this context to get back. It is null when the creating thread has none, and then the
    /// finalizer posts nothing.
    /// </summary>
    readonly SynchronizationContext? _gameThread = SynchronizationContext.Current;
    readonly EventManager _eventManager = new();
    readonly IKarrowBinding _binding;
    long _client;
    uint _reqUid;
    bool _disposed;

    public KarrowClient() : this(DEFAULT_CONNECTION_TIMEOUT) { }

    public KarrowClient(int connectionTimeout) : this(enableReconnect: false, certificateName: null, connectionTimeout) { }

    public KarrowClient(string? certificateName) : this(enableReconnect: false, certificateName, DEFAULT_CONNECTION_TIMEOUT) { }

    /// <param name="certificateName">A file in the content folder, with a root to trust. It also switches TLS on for the loopback address.</param>
    /// <param name="queueDispatcher">Becomes that of all clients of this game. Without one, it is the <see cref="MainQueueDispatcher"/>.</param>
    public KarrowClient(
        bool enableReconnect, string? certificateName, int connectionTimeout,
        IKarrowQueueDispatcher? queueDispatcher = null, IKarrowBinding? binding = null)
    {
        _binding = binding ?? new KarrowBinding();
        // Set before Init, so that it is in place for the first event of the new client.
        _binding.QueueDispatcher = queueDispatcher ?? MainQueueDispatcher.Create(dontDestroyOnLoad: true);
        Init(certificateName, enableTls: !string.IsNullOrEmpty(certificateName), enablePolling: false, enableReconnect, connectionTimeout);
    }

    /// <summary>A client that was forgotten closes its connection, on the thread that may.</summary>
    ~KarrowClient()
    {
        // The id is still 0 if creating the client failed, so there is nothing to close. The
        // posted lambda refers to this object, which keeps it alive until Dispose has run.
        if (_client != 0)
            _gameThread?.Post(_ => Dispose(), null);
    }

    public event Action<KarrowNetWorkState, NetworkError?>? NetWorkStateChangedEvent;

    public int Quality => _binding.Quality(_client);
    public KarrowClientState State => _binding.State(_client);
    public ISerializerFactory SerializerFactory { get; set; } = new SerializerFactory();

    IKarrowSerializer Protobuf => SerializerFactory.CreateProtobufSerializer(_binding.ClientSerializer(_client));

    /// <summary>
    /// Current starts the transport if nothing has done so yet, so this also works before the first
    /// client is made. The level holds for all clients of the game.
    /// </summary>
    public static void SetLogLevel(KarrowLogLevel level) => StaticKarrowBinding.Current.SetLogLevel(level);

    public void Connect(string host, int port, string? handshakeOpts = null) => _binding.Connect(_client, host, port, handshakeOpts);

    public void Connect(string host, int port, IReadOnlyDictionary<string, string?> handshakeOpts) =>
        Connect(host, port, HandshakeText.Of(handshakeOpts));

    public void Disconnect() => _binding.Disconnect(_client);

    /// <summary>
    /// The message's type at run time picks the serializer for both directions: with an IMessage
    /// the answer is read by the protobuf serializer, with anything else, null included, by the
    /// JSON one.
    /// </summary>
    public void Request<TResponse>(string route, object? msg, Action<TResponse>? action, Action<KarrowError>? errorAction, int timeout) =>
        Send(route, msg, timeout, () => SerializerFor(msg is IMessage), action, errorAction);

    /// <summary>
    /// Ends up in the IMessage overload, so the answer is read by the protobuf serializer although
    /// no message is sent.
    /// </summary>
    public void Request<T>(string route, Action<T>? action, Action<KarrowError>? errorAction) => Request(route, msg: null, action, errorAction);

    public void Request<T>(string route, IMessage? msg, Action<T>? action, Action<KarrowError>? errorAction) =>
        Request(route, msg, KcWithoutTimeout, action, errorAction);

    public void Request<T>(string route, IMessage? msg, int timeout, Action<T>? action, Action<KarrowError>? errorAction) =>
        Send(route, msg, timeout, () => Protobuf, action, errorAction);

    /// <summary>
    /// The cast picks the text overload; a bare null would fit the IMessage one just as well.
    /// </summary>
    public void Request(string route, Action<string>? action, Action<KarrowError>? errorAction) => Request(route, (string?)null, action, errorAction);

    public void Request(string route, string? msg, Action<string>? action, Action<KarrowError>? errorAction) =>
        Request(route, msg, KcWithoutTimeout, action, errorAction);

    public void Request(string route, string? msg, int timeout, Action<string>? action, Action<KarrowError>? errorAction) =>
        Send(route, msg, timeout, () => Text, action, errorAction);

    /// <summary>
    /// The order of the arguments matters for text: Notify(route, "hi", 5) lands here and passes
    /// through the JSON serializer, while Notify(route, 5, "hi") sends the two bytes of hi as they
    /// stand.
    /// </summary>
    public void Notify(string route, object? msg, int timeout) =>
        _binding.Notify(_client, route, SerializerFor(msg is IMessage).Encode(msg), timeout);

    public void Notify(string route, IMessage msg) => Notify(route, KcWithoutTimeout, msg);

    public void Notify(string route, int timeout, IMessage msg) => _binding.Notify(_client, route, Protobuf.Encode(msg), timeout);

    public void Notify(string route, string? msg) => Notify(route, KcWithoutTimeout, msg);

    public void Notify(string route, int timeout, string? msg) => _binding.Notify(_client, route, Text.Encode(msg), timeout);

    // The serializer is chosen anew for each push: a handler may be older than the welcome in which the server names its form.
    public void OnRoute<T>(string route, Action<T> action) =>
        _eventManager.AddOnRouteEvent(route, body => action(SerializerFor(ProtobufSerializer.IsMessage(typeof(T))).Decode<T>(body)));

    public void OnRoute(string route, Action<string> action) => _eventManager.AddOnRouteEvent(route, body => action(Text.Decode<string>(body)));

    public void OffRoute(string route) => _eventManager.RemoveOnRouteEvent(route);

    public void ClearAllCallbacks() => _eventManager.ClearAllCallbacks();

    public void RemoveAllOnRouteEvents() => _eventManager.RemoveAllOnRouteEvents();

    public void OnRequestResponse(uint rid, byte[] body) => _eventManager.InvokeCallBack(rid, body);

    public void OnRequestError(uint rid, KarrowError error) => _eventManager.InvokeErrorCallBack(rid, error);

    public void OnNetworkEvent(KarrowNetWorkState state, NetworkError? error) => NetWorkStateChangedEvent?.Invoke(state, error);

    public void OnUserDefinedPush(string route, byte[] serializedBody) => _eventManager.InvokeOnEvent(route, serializedBody);

    /// <summary>The open requests hear of it last, when the line is closed, and any that they make in turn fail at once.</summary>
    public void Dispose()
    {
        Log.Info($"KarrowClient Disposed {_client}");
        if (_disposed)
            return;
        _disposed = true;
        // Both calls need the real id, so it is zeroed only after them. Disconnect comes first,
        // because the binding's Dispose gives the client up.
        _binding.Disconnect(_client);
        _binding.Dispose(_client);
        (_client, _reqUid) = (0, 0);
        GC.SuppressFinalize(this);
        _eventManager.Dispose();
    }

    void Init(string? certificateName, bool enableTls, bool enablePolling, bool enableReconnect, int connTimeout)
    {
        _client = _binding.CreateClient(enableTls, enablePolling, enableReconnect, connTimeout, this);
        // The same test that switched TLS on: with a null or empty name, no file is looked up.
        if (!string.IsNullOrEmpty(certificateName))
            _binding.SetCertificateName(certificateName);
    }

    IKarrowSerializer SerializerFor(bool isProtobuf) => isProtobuf ? Protobuf : SerializerFactory.CreateJsonSerializer();

    /// <summary>
    /// The serializer comes as a function so that it is chosen only after the check for disposal:
    /// choosing the protobuf one asks the binding about the client, and StaticKarrowBinding throws
    /// for the id 0.
    /// </summary>
    void Send<T>(string route, object? msg, int timeout, Func<IKarrowSerializer> choose, Action<T>? action, Action<KarrowError>? errorAction)
    {
        if (_disposed)
        {
            errorAction?.Invoke(KarrowError.Exited());
            return;
        }
        IKarrowSerializer serializer = choose();
        // Numbers start at 1. One whose message fails to encode is used up: if request 1 throws
        // there, the next is request 2.
        uint id = ++_reqUid;
        byte[]? bytes = serializer.Encode(msg);   // may throw, so nothing is registered before it
        // Registered before sending, because a binding may report a refusal before its Request
        // returns, as StaticKarrowBinding does, and the error must find its callback. Without an
        // action the answer isn't decoded at all.
        _eventManager.AddCallBack(id, action is null ? null : body => action(Decode(body)), errorAction);
        _binding.Request(_client, route, bytes, id, timeout);

        T Decode(byte[] body)
        {
            // Only the decoding is inside the try. What the action itself throws does not reach
            // errorAction.
            try
            {
                return serializer.Decode<T>(body);
            }
            catch (Exception error)
            {
                // No second answer will come, and a queue would wait for one for ever.
                errorAction?.Invoke(KarrowError.Internal($"Failed to decode the answer: {error.Message}"));
                throw;
            }
        }
    }
}
