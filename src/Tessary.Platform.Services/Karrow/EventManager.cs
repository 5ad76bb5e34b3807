namespace Karrow;

/// <summary>The callbacks of a client's open requests, and the handlers of its routes.</summary>
sealed class EventManager : IDisposable
{
    readonly Dictionary<uint, (Action<byte[]>? OnAnswer, Action<KarrowError>? OnError)> _callbacks = [];
    readonly Dictionary<string, Action<byte[]>> _routes = [];

    public void AddCallBack(uint id, Action<byte[]>? callback, Action<KarrowError>? errorCallBack)
    {
        if (id != 0 && (callback != null || errorCallBack != null))
            _callbacks.Add(id, (callback, errorCallBack));
    }

    public void InvokeCallBack(uint id, byte[] data)
    {
        if (_callbacks.Remove(id, out var callbacks))
            callbacks.OnAnswer?.Invoke(data);
    }

    public void InvokeErrorCallBack(uint id, KarrowError error)
    {
        if (_callbacks.Remove(id, out var callbacks))
            callbacks.OnError?.Invoke(error);
    }

    public void ClearCallbacks(uint id) => _callbacks.Remove(id);

    public void ClearAllCallbacks() => _callbacks.Clear();

    /// <summary>A handler that is added while a push is handed round hears the next one.</summary>
    public void AddOnRouteEvent(string routeName, Action<byte[]> callback) => _routes[routeName] = _routes.GetValueOrDefault(routeName) + callback;

    public void RemoveOnRouteEvent(string routeName) => _routes.Remove(routeName);

    public void RemoveAllOnRouteEvents() => _routes.Clear();

    public void InvokeOnEvent(string route, byte[] data) => _routes.GetValueOrDefault(route)?.Invoke(data);

    /// <summary>Fails the open requests, oldest first. Their callbacks may use this object, and one that throws stops no other.</summary>
    public void Dispose()
    {
        Action<KarrowError>?[] open = [.. _callbacks.OrderBy(request => request.Key).Select(request => request.Value.OnError)];
        ClearAllCallbacks();
        RemoveAllOnRouteEvents();
        foreach (Action<KarrowError>? onError in open)
        {
            try
            {
                onError?.Invoke(KarrowError.Exited());
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }
}
