namespace Tessary.Platform.Store.Cheats;

/// <inheritdoc cref="IStoreCheats"/>
sealed class StoreCheats(IStoreCheatsProvider provider) : IStoreCheats
{
    public void Subscribe(string sku, Action? success, Action<Error>? failure) => provider.Subscribe(sku, success, failure);

    public void RenewSubscription(string transactionID, Action? success, Action<Error>? failure) =>
        provider.RenewSubscription(transactionID, success, failure);

    public void EndSubscription(string transactionID, Action? success, Action<Error>? failure) =>
        provider.EndSubscription(transactionID, success, failure);

    public void RestoreSubscription(string transactionID, Action? success, Action<Error>? failure) =>
        provider.RestoreSubscription(transactionID, success, failure);
}
