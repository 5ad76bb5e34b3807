/*
 * Raises the amounts in the cache first and then, if the policy asks for it, has the service add
 * them too. The service's balance replaces the cached currencies when it arrives; if the service
 * fails, the amounts already added stay in the cache.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Wallet.Analytics;
using Tessary.Platform.Wallet.Cache;
using Tessary.Platform.Wallet.Handlers;
using Models = Tessary.Platform.Wallet.API.Models;

namespace Tessary.Platform.Wallet.Providers;

/// <summary>Adds funds for testers, and keeps them out of the analytics.</summary>
sealed class WalletCheatsProvider(
    IWalletCheatsHandler handler, IWalletCache cache, IAnalyticsSender analyticsSender, IPlatformLogger logger, IWalletEncoder encoder)
    : IWalletCheatsProvider
{
    public IAnalyticsSender AnalyticsSender => analyticsSender;

    public void AddFunds(
        TransactionParams transactionParams, Action<IWalletBalance>? onSuccess, Action<WalletError>? onFailure, WalletUpdatePolicy updatePolicy)
    {
        logger.LogDebug($"Adding currency funds with update policy {updatePolicy}.");
        // All types are looked up before the first amount is added, so one unknown currency stops
        // the transaction with the cache unchanged.
        if (WalletChecks.RefusalToAdd(cache, transactionParams) is { } refusal)
        {
            onFailure?.Invoke(refusal);
            return;
        }

        OrderedDictionary<string, IWalletCurrency> touched = [];
        foreach ((string type, long amount) in transactionParams.Currencies)
        {
            cache.EarnCurrency(type, amount);
            // This is the cache's own entry, not a copy, so the caller's balance follows later
            // changes to it.
            touched[type] = cache.Currencies[type];
        }

        if (updatePolicy == WalletUpdatePolicy.SyncCacheWithService)
            handler.AddFunds(transactionParams, Added, WalletChecks.ServiceFailure("adding funds", onFailure));
        else
            onSuccess?.Invoke(new WalletBalance(touched));

        void Added(Models.WalletBalance balance)
        {
            cache.Currencies = encoder.ToEntity(balance).Currencies;
            // Encoding a second time gives the caller separate objects, so spending from the cache
            // later does not alter the balance handed out here.
            onSuccess?.Invoke(encoder.ToEntity(balance));
        }
    }
}
