using Google.Protobuf;

namespace Karrow;

/// <summary>
/// A client of the game server: requests, which are answered; notifications, which aren't; and pushes, which come unasked.
/// Time-outs are seconds. Protocol-buffer messages travel in the form that the server has chosen, other objects as JSON, texts as they are.
/// </summary>
public interface IKarrowClient : IDisposable
{
    event Action<KarrowNetWorkState, NetworkError?>? NetWorkStateChangedEvent;

    /// <inheritdoc cref="IKarrowLibrary.Quality"/>
    int Quality { get; }

    KarrowClientState State { get; }
    ISerializerFactory SerializerFactory { get; set; }

    void Connect(string host, int port, string? handshakeOpts = null);

    void Connect(string host, int port, IReadOnlyDictionary<string, string?> handshakeOpts);

    void Disconnect();

    /// <summary>The answer is read in the way in which the message was written.</summary>
    void Request<TResponse>(string route, object? msg, Action<TResponse>? action, Action<KarrowError>? errorAction, int timeout);

    void Request<T>(string route, Action<T>? action, Action<KarrowError>? errorAction);

    void Request<T>(string route, IMessage? msg, Action<T>? action, Action<KarrowError>? errorAction);

    void Request<T>(string route, IMessage? msg, int timeout, Action<T>? action, Action<KarrowError>? errorAction);

    void Request(string route, Action<string>? action, Action<KarrowError>? errorAction);

    void Request(string route, string? msg, Action<string>? action, Action<KarrowError>? errorAction);

    void Request(string route, string? msg, int timeout, Action<string>? action, Action<KarrowError>? errorAction);

    void Notify(string route, object? msg, int timeout);

    void Notify(string route, IMessage msg);

    void Notify(string route, int timeout, IMessage msg);

    void Notify(string route, string? msg);

    void Notify(string route, int timeout, string? msg);

    void OnRoute<T>(string route, Action<T> action);

    void OnRoute(string route, Action<string> action);

    /// <summary>Removes every handler of the route.</summary>
    void OffRoute(string route);

    /// <summary>Forgets the open requests. Route handlers stay.</summary>
    void ClearAllCallbacks();

    void RemoveAllOnRouteEvents();
}
