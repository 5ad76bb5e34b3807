/*
 * Sends the wallet's requests and reads the answers into the service's models. Plain reads go out
 * with default options, while deducting and converting are limited to one attempt. Initialize does
 * more than the rest: its answer carries the configuration as JSON text within the response, which
 * ReadConfig must parse and check before the balance is read.
 */
using System.Text.Json;
using Tessary.Platform.Networking;
using Tessary.Platform.Shared;
using Tessary.Platform.Wallet.API.Service;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Handlers;

/// <inheritdoc cref="IWalletHandler"/>
sealed class WalletHandler(IPlatformNetworking networking) : IWalletHandler
{
    readonly IServiceRouteProvider _routes = new ServiceRouteProvider(ServiceRouteProvider.DefaultHost);

    /// <summary>
    /// The reader returns null for an unusable configuration, and the success callback then turns
    /// that into a failure. So the caller hears of success only with both a balance and a
    /// configuration.
    /// </summary>
    public void Initialize(Action<Models.WalletInitializationData>? onSuccess, Action<Error>? onFailure) =>
        new ServiceCall<InitializeResponse>(networking, _routes.InitializeRoute()).Fetch(
            answer => ReadConfig(answer.WalletConfigJson) is { } config
                ? new Models.WalletInitializationData(HandlerUtils.Balance(answer), config)
                : null,
            data =>
            {
                if (data is null)
                    onFailure?.Invoke(UnreadableConfig);
                else
                    onSuccess?.Invoke(data);
            },
            onFailure);

    public void GetWalletBalance(Action<Models.WalletBalance>? onSuccess, Action<Error>? onFailure) =>
        new ServiceCall<GetWalletBalanceResponse>(networking, _routes.GetWalletRoute()).Fetch(HandlerUtils.Balance, onSuccess, onFailure);

    public void ConvertFunds(
        string source, string destination, long destinationAmount, string? reason, Action<Models.WalletBalance>? onSuccess, Action<Error>? onFailure)
    {
        var request = new ConvertFundsRequest(source, destination, destinationAmount, reason);
        // One attempt only: a repeat after a lost answer could convert the funds a second time.
        new ServiceCall<ConvertFundsResponse>(networking, _routes.ConvertFundsRoute(), request) { Options = ServiceCall.SingleAttempt }
            .Fetch(HandlerUtils.Balance, onSuccess, onFailure);
    }

    public void GetConversionRates(Action<List<Models.WalletConversionDefinition>>? onSuccess, Action<Error>? onFailure) =>
        new ServiceCall<GetConversionRatesResponse>(networking, _routes.GetConversionRatesRoute())
            .Fetch(answer => HandlerUtils.Rates(ServiceCall.Required(answer.ConversionRates)), onSuccess, onFailure);

    public void DeductFunds(TransactionParams transactionParams, Action<Models.WalletBalance>? success, Action<Error>? failure)
    {
        var request = new DeductFundsRequest(transactionParams.Currencies, transactionParams.TransactionLocation);
        // As with converting, a repeated request could deduct twice.
        new ServiceCall<DeductFundsResponse>(networking, _routes.DeductFundsRoute(), request) { Options = ServiceCall.SingleAttempt }
            .Fetch(HandlerUtils.Balance, success, failure);
    }

    static Error UnreadableConfig =>
        ServiceCall.ResponseError("failed to deserialize wallet config JSON", 500, response: null, "error wallet config deserialization");

    /// <summary>
    /// Null stands for each way of being unusable: text that is missing or malformed, a rate that
    /// lacks a currency, or the JSON literal null, which deserializes without an exception.
    /// </summary>
    static Models.WalletConfig? ReadConfig(string? json)
    {
        try
        {
            // Missing text becomes an empty string, which is not valid JSON, so it ends in the
            // same catch as malformed text instead of an ArgumentNullException.
            Models.WalletConfig? config = JsonSerializer.Deserialize<Models.WalletConfig>(json ?? "", PlatformJson.Options);
            HandlerUtils.Rates(config?.ConversionRates ?? []);   // throws on a rate that lacks a currency
            return config;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
