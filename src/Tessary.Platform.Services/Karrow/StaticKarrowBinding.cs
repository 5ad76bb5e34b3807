/*
 * Stands between the clients of a game and the one IKarrowLibrary they share. Current fetches the
 * game's instance and starts the library before handing it out. CreateClient obtains an id and
 * ties the listener to it; the later calls pass that id, and Dispose undoes the ties. Refusals of
 * Connect, of creation and of key pinning are thrown, while a refused request is reported to its
 * listener. Answers, pushes and events come back through the callbacks registered here, which find
 * the listener by id.
 */
using Tessary.Platform.Desktop;
using static Karrow.KarrowConstants;
using static Karrow.ProtobufSerializer;

namespace Karrow;

/// <summary>What all clients of one game share: it starts the transport, calls it for them, and turns its refusals into exceptions.</summary>
sealed partial class StaticKarrowBinding
{
    const string BuildNumber = "1";

    readonly IKarrowLibrary _library = DesktopLayer.Current.Library<IKarrowLibrary>(() => new Transport.TcpKarrowLibrary(TimeProvider.System));
    readonly Assets _content = Game.Current.Assets;
    /// <summary>
    /// Weak, so that this table doesn't keep a forgotten client alive and its finalizer can run.
    /// </summary>
    readonly Dictionary<long, WeakReference<IKarrowListener>> _listeners = [];
    /// <summary>
    /// The library's number for each client's event handler, which Dispose needs to remove it.
    /// </summary>
    readonly Dictionary<long, int> _eventHandlersIds = [];
    KarrowLogLevel _currentLogLevel = KarrowLogLevel.Disable;

    /// <summary>The first use starts the transport. If that fails, the next one tries again.</summary>
    public static StaticKarrowBinding Current
    {
        get
        {
            StaticKarrowBinding binding = Game.Current.State<StaticKarrowBinding>();
            if (!binding.IsNativeLibInitialized)
                binding.InitializeNativeLib();
            return binding;
        }
    }

    public bool IsNativeLibInitialized { get; private set; }

    public IKarrowQueueDispatcher QueueDispatcher { get; set; } = new NullKarrowQueueDispatcher();

    static string Platform =>
        OperatingSystem.IsLinux() ? "linux"
        : OperatingSystem.IsWindows() ? "windows"
        : OperatingSystem.IsMacOS() ? "mac"
        : Environment.OSVersion.Platform.ToString();

    public long CreateClient(bool enableTls, bool enablePolling, bool enableReconnect, int connTimeout, IKarrowListener listener)
    {
        long client = _library.Create(enableTls, enablePolling, enableReconnect, connTimeout);
        // The id 0 stands for no client, and CheckClient relies on that.
        if (client == 0)
            throw new InvalidOperationException("Fail to create a client");
        _eventHandlersIds[client] = _library.AddEventHandler(client, OnEvent);
        _library.SetPushHandler(client, OnPush);
        _listeners[client] = new(listener);
        return client;
    }

    public void Connect(long client, string host, int port, string? handshakeOpts)
    {
        // An empty text counts as no options. KcRcOk doesn't mean connected: how the attempt ends
        // is told through OnEvent.
        int code = _library.Connect(CheckClient(client), host, port, handshakeOpts is "" ? null : handshakeOpts);
        if (code == KcRcInvalidJson)
            throw new InvalidOperationException("Cannot connect: invalid handshake options json data");
        if (code != KcRcOk)
            throw new InvalidOperationException("Error when Connect was called");
    }

    public void Disconnect(long client) => _library.Disconnect(CheckClient(client));

    /// <summary>
    /// The library call behind this names no client, so the file is set for the transport that all
    /// clients share.
    /// </summary>
    public void SetCertificateName(string name) => SetCertificatePath(FindCertPathFromName(name));

    public void SetCertificatePath(string path) => _library.SetCaFile(path);

    public void Request(long client, string route, byte[]? msg, uint reqtId, int timeout)
    {
        int code = _library.Request(CheckClient(client), route, msg, reqtId, timeout, OnRequest, OnError);
        if (code == KcRcOk)
            return;
        Note($"request - failed to perform request {RcToStr(code)}");
        // Called directly and not through the dispatcher, so the listener hears of the refusal
        // before Request returns.
        ListenerOf(client)?.OnRequestError(reqtId, KarrowError.Internal("Failed to send request"));
    }

    /// <summary>
    /// The outcome goes to OnNotify, which only notes it; the caller isn't told.
    /// </summary>
    public void Notify(long client, string route, byte[]? msg, int timeout) => _library.Notify(CheckClient(client), route, msg, timeout, OnNotify);

    public int Quality(long client) => _library.Quality(CheckClient(client));

    /// <summary>
    /// The cast needs the numbers of KarrowClientState, not those of the KcSt constants: 2 means
    /// Connected here, while KcStConnecting is also 2.
    /// </summary>
    public KarrowClientState State(long client) => (KarrowClientState)_library.State(CheckClient(client));

    public void Dispose(long client)
    {
        // The handler goes first and the client last, so no event is reported for a client that is
        // half taken down. An id that is unknown, or already disposed, throws at this lookup.
        _library.RemoveEventHandler(client, _eventHandlersIds[client]);
        _listeners.Remove(client);
        _eventHandlersIds.Remove(client);
        _library.Destroy(client);
    }

    /// <summary>
    /// Only the exact name "json" selects JSON; any other answer, null included, means the binary
    /// form.
    /// </summary>
    public SerializationFormat ClientSerializer(long client) =>
        _library.Serializer(CheckClient(client)) == SerializerJson ? SerializationFormat.Json : SerializationFormat.Protobuf;

    public void AddPinnedPublicKeyFromCertificateString(string caString) =>
        CheckPinned(_library.AddPinnedPublicKeyFromCertificateString(caString), "AddPineedPublicKeyFromCertificateString");

    public void AddPinnedPublicKeyFromCertificateFile(string name) =>
        CheckPinned(_library.AddPinnedPublicKeyFromCertificateFile(FindCertPathFromName(name)), "AddPineedPublicKeyFromCertificateFile");

    public void SkipKeyPinCheck(bool shouldSkip) => _library.SkipKeyPinCheck(shouldSkip);

    public void ClearPinnedPublicKeys() => _library.ClearPinnedPublicKeys();

    public void SetLogLevel(KarrowLogLevel level)
    {
        _library.SetDefaultLogLevel(level);
        _currentLogLevel = level;
    }

    /// <summary>
    /// Catches only the id 0, which a disposed KarrowClient holds. Other ids go on to the library
    /// unchecked.
    /// </summary>
    static long CheckClient(long client) => client != 0 ? client : throw new NullReferenceException("invalid client");

    /// <summary>
    /// Every line goes out as Info with its own level in front: Warn with "slow" becomes "[WARN]
    /// slow". Disable and undefined levels are dropped.
    /// </summary>
    static void LogFunction(KarrowLogLevel level, string msg)
    {
        if (level is >= KarrowLogLevel.Debug and <= KarrowLogLevel.Error)
            Log.Info($"[{level.ToString().ToUpperInvariant()}] {msg}");
    }

    void InitializeNativeLib()
    {
        // Installed before Init, so that the library can already log while it starts.
        SetLogFunction(LogFunction);
        _library.Init(_currentLogLevel, caFile: null, Platform, BuildNumber, DesktopLayer.Current.Application.Version);
        // Reached only if nothing above has thrown, which is what lets Current try again after a
        // failure.
        IsNativeLibInitialized = true;
    }

    void SetLogFunction(NativeLogFunction fn)
    {
        if (_library.InitLogFunction(fn) != KcRcOk)
            throw new InvalidOperationException("Cannot initialize log function");
    }

    void CheckPinned(int code, string operation)
    {
        if (code != KcRcOk)
            throw new InvalidOperationException($"{operation}: {RcToStr(code)}");
        // A key that was added turns the check on again, even after an earlier
        // SkipKeyPinCheck(true). A refused key leaves the setting as it was.
        SkipKeyPinCheck(false);
    }

    string FindCertPathFromName(string name) => _content.Locate(name);

    string RcToStr(int code) => _library.ReturnCodeText(code);

    string EvToStr(int ev) => _library.EventText(ev);

    /// <summary>
    /// Null has two causes: the client is unknown or disposed, or its listener has been
    /// garbage-collected.
    /// </summary>
    IKarrowListener? ListenerOf(long client) =>
        _listeners.TryGetValue(client, out var weak) && weak.TryGetTarget(out IKarrowListener? listener) ? listener : null;

    void Note(string line)
    {
        // The level only switches these notes on or off: they appear at every setting but Disable,
        // even at Error.
        if (_currentLogLevel != KarrowLogLevel.Disable)
            Log.Info(line);
    }
}
