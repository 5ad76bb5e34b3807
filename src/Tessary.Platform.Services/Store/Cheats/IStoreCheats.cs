namespace Tessary.Platform.Store.Cheats;

/// <summary>Lets testers drive subscriptions on the service without paying.</summary>
interface IStoreCheats
{
    void Subscribe(string sku, Action? success, Action<Error>? failure);

    void RenewSubscription(string transactionID, Action? success, Action<Error>? failure);

    void EndSubscription(string transactionID, Action? success, Action<Error>? failure);

    void RestoreSubscription(string transactionID, Action? success, Action<Error>? failure);
}
