using Tessary.Platform.Logging;
using Tessary.Platform.Store.Handlers;

namespace Tessary.Platform.Store.Cheats;

/// <summary>Logs each cheat and sends it.</summary>
sealed class StoreCheatsProvider(IPlatformLogger logger, IStoreCheatsHandler handler) : IStoreCheatsProvider
{
    public void Subscribe(string sku, Action? success, Action<Error>? failure)
    {
        logger.LogDebug($"Subscribing {sku} on server.");
        handler.Subscribe(sku, success, failure);
    }

    public void RenewSubscription(string transactionID, Action? success, Action<Error>? failure)
    {
        logger.LogDebug($"Renewing subscription {transactionID} on server.");
        handler.RenewSubscription(transactionID, success, failure);
    }

    public void EndSubscription(string transactionID, Action? success, Action<Error>? failure)
    {
        logger.LogDebug($"Ending subscription {transactionID} on server.");
        handler.EndSubscription(transactionID, success, failure);
    }

    public void RestoreSubscription(string transactionID, Action? success, Action<Error>? failure)
    {
        logger.LogDebug($"Restoring subscription {transactionID} on server.");
        handler.RestoreSubscription(transactionID, success, failure);
    }
}
