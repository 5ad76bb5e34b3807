namespace Tessary.Platform.Metagame;

/// <summary>What several clients do alike.</summary>
static class MetagameClientExtensions
{
    /// <summary>A client's awaitable request, made of its request with callbacks. The first of them to be called counts.</summary>
    public static Task<(T? Response, IMetagameError? Error)> AwaitCallbacks<T>(this IMetagameClient client, string route, object? parameters)
    {
        var outcome = new TaskCompletionSource<(T?, IMetagameError?)>();
        client.Request<T>(route, parameters, response => outcome.TrySetResult((response, null)), error => outcome.TrySetResult((default, error)));
        return outcome.Task;
    }
}
