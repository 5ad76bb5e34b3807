/*
 * Joins ServiceCall to the wallet's models, so that the handlers share one way to read errors,
 * balances and rates. Fetch sends a call with the shared error reader, and Balance and Rates serve
 * as readers for it or as parts of one.
 */
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Wallet.API.Service;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <summary>How the wallet's handlers read answers.</summary>
static class HandlerUtils
{
    /// <summary>Null for a response without an error. The metadata always has all three keys.</summary>
    public static Error? ConvertResponseErrorToWalletError<T>(IPlatformNetworkResponse<T> response) =>
        ServiceCall.ResponseError(response, noException: "");

    public static void Fetch<TAnswer, TValue>(
        this ServiceCall<TAnswer> call, Func<TAnswer, TValue> read, Action<TValue>? success, Action<Error>? failure) =>
        call.Send(read, response => ConvertResponseErrorToWalletError(response)!, success, failure);

    /// <summary>
    /// The encoder runs here only as a check: what returns is still the service's model, which a
    /// provider encodes later.
    /// </summary>
    public static Models.WalletBalance Balance(BalanceResponse answer) =>
        ServiceCall.Encodable(ServiceCall.Required(answer.WalletBalance), new WalletEncoder().ToEntity);

    public static List<Models.WalletConversionDefinition> Rates(Models.WalletConversionDefinition[] rates) =>
        [.. ServiceCall.Encodable(rates, new WalletEncoder().ToEntity)];
}
