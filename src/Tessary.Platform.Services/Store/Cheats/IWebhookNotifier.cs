namespace Tessary.Platform.Store.Cheats;

/// <summary>Tells the service of a payment, as a billing platform would, so that a tester's order exists before it is claimed.</summary>
interface IWebhookNotifier
{
    void SendNewPurchase(string? transactionId, string? sku, string productId, Action? success, Action<Error>? failure);
}
