using System.Collections.Specialized;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Shared;

/// <summary>One request to an HTTP service. However it ends, exactly one of two callbacks hears of it; one that isn't given is skipped.</summary>
sealed record ServiceCall<TAnswer>(IPlatformNetworking Networking, ServiceRoute Route, object? Body = null)
{
    /// <summary>Null leaves the time limit and the retries to the client.</summary>
    public PlatformNetworkingOptions? Options { get; init; }

    public NameValueCollection? Query { get; init; }
    public NameValueCollection? Headers { get; init; }

    /// <summary>Tells a failure from a success. Unless it is set, the client's error does.</summary>
    public Func<IPlatformNetworkResponse<TAnswer>, bool> HasFailed { get; init; } = response => response.Error is not null;

    /// <summary>For an answer whose body nobody reads.</summary>
    public void Send<TError>(Func<IPlatformNetworkResponse<TAnswer>, TError> toError, Action? success, Action<TError>? failure) =>
        Send(response =>
        {
            if (HasFailed(response))
                failure?.Invoke(toError(response));
            else
                success?.Invoke();
        });

    /// <summary>
    /// Hands on what <paramref name="read"/> makes of the answer. A success without data, or one on which that throws, is a failure too:
    /// <paramref name="toError"/> then sees the error "DataProcessingError", and what was thrown as the deserialization exception.
    /// </summary>
    public void Send<TValue, TError>(
        Func<TAnswer, TValue> read, Func<IPlatformNetworkResponse<TAnswer>, TError> toError, Action<TValue>? success, Action<TError>? failure) =>
        Send(response =>
        {
            if (HasFailed(response))
                failure?.Invoke(toError(response));
            else if (TryRead(response, read, out TValue value, out Exception? cause))
                success?.Invoke(value);
            else
                failure?.Invoke(toError(Unusable(response, cause)));
        });

    void Send(Action<IPlatformNetworkResponse<TAnswer>> callback) =>
        Networking.SendRequest(Route.Method, Route.Path, Options, Body, Query, Headers, callback);

    static bool TryRead<TValue>(IPlatformNetworkResponse<TAnswer> response, Func<TAnswer, TValue> read, out TValue value, out Exception? cause)
    {
        (value, cause) = (default!, response.DeserializationException);
        if (response.Data is not { } answer)
            return false;
        try
        {
            value = read(answer);
            return true;
        }
        catch (Exception error)
        {
            cause = error;
            return false;
        }
    }

    static PlatformNetworkResponse<TAnswer> Unusable(IPlatformNetworkResponse<TAnswer> response, Exception? cause) =>
        new(response.Data, response.RawData, response.StatusCode, new NetworkResponseError("DataProcessingError"), cause);
}
