using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Store.API.Service;

namespace Tessary.Platform.Store.Handlers;

/// <summary>How the store's handlers send, and what they make of a failure.</summary>
static class HandlerUtils
{
    /// <summary>Null for a response without an error.</summary>
    public static Error? ConvertResponseErrorToStoreError<T>(IPlatformNetworkResponse<T> response) =>
        ServiceCall.ResponseError(response, noException: null);

    public static void Ask<TAnswer, TValue>(
        this ServiceCall<TAnswer> call, Func<TAnswer, TValue> read, Action<TValue>? success, Action<Error>? failure) =>
        call.Send(read, response => ConvertResponseErrorToStoreError(response)!, success, failure);

    public static void Tell(this ServiceCall<Empty> call, Action? success, Action<Error>? failure) =>
        call.Send(response => ConvertResponseErrorToStoreError(response)!, success, failure);
}
