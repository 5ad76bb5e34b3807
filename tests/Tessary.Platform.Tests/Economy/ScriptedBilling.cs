/*
 * Stands in for the Android billing plug-in. Calls from the platform arrive in CallStatic, which
 * notes them and queues the scripted answer; a loop started by the constructor hands one queued
 * message per frame to the listener. Tests steer it through the properties before a call, or push
 * messages themselves with Say and Pay.
 */
using Tessary.Platform.Purchases.Android;

namespace Tessary.Platform.Tests.Economy;

/// <summary>A billing plug-in that notes its calls and answers as it is told to, one message in each frame.</summary>
sealed class ScriptedBilling : IAndroidNativeBridge
{
    readonly Queue<Action<BillingListener>> _messages = [];
    /// <summary>
    /// Stays in force until the next SetCustomPayload, so a later Pay names the product of the
    /// latest purchase.
    /// </summary>
    IReadOnlyDictionary<string, string> _payload = new Dictionary<string, string>();
    int _orders;

    public ScriptedBilling() => Deliver().Drop();

    /// <summary>Each call as a line, such as "BuyProduct app sku.pearls StoreListing".</summary>
    public event Action<string>? Called;

    /// <summary>Money was taken: the order, the store's product and the SKU.</summary>
    public event Action<string, string, string>? Paid;

    public string Starts { get; set; } = "True";
    public string Lists { get; set; } = "true";
    /// <summary>
    /// Entries are split by bars and fields by semicolons; the fifth field is the price times a
    /// million, so 4,99 is 4990000. The catalogue's sku.club is not listed.
    /// </summary>
    public string? Products { get; set; } = "Pearls;sku.pearls;4,99 €;EUR;4990000;inapp|Quiet;sku.quiet;0,99 €;EUR;990000;inapp";
    public string Restores { get; set; } = "";

    /// <summary>The method that throws.</summary>
    public string? Broken { get; set; }

    /// <summary>Whether a payment goes through by itself. If not, it waits for <see cref="Say"/>.</summary>
    public bool Pays { get; set; } = true;

    /// <summary>
    /// A message leaves the queue before it is delivered, so this can be true while the last one is
    /// still being handled.
    /// </summary>
    public bool IsSilent => _messages.Count == 0;

    public void Say(Action<BillingListener> message) => _messages.Enqueue(message);

    /// <summary>
    /// The service hears of the money before the success message is queued, so a claim made in
    /// answer to it finds the order. The first payment for sku.pearls sends "sku.pearls;T1".
    /// </summary>
    public void Pay(string sku)
    {
        string order = $"T{++_orders}";
        Paid?.Invoke(order, _payload.GetValueOrDefault("__tessary_platform_productid", ""), sku);
        Say(listener => listener.onPurchaseSuccess($"{sku};{order}"));
    }

    public void CallStatic(string methodName, params object?[] args)
    {
        // Comes before the throw, so a broken call is noted too.
        Called?.Invoke(string.Join(' ', [methodName, .. args.Select(Text)]));
        if (methodName == Broken)
            throw new InvalidOperationException($"{methodName} is broken.");
        switch (methodName)
        {
            case "Init":
                Say(listener => listener.onBillingStarted(Starts));
                break;
            case "UpdateProducts":
                Say(listener => listener.onProductsUpdateFinished(Lists));
                break;
            case "RestorePurchases":
                Say(listener => listener.onPurchasesRestoreFinished(Restores));
                break;
            case "SetCustomPayload":
                _payload = (IReadOnlyDictionary<string, string>)args[0]!;
                break;
            // The condition covers both names. When it is false the call is only noted, and the
            // purchase hangs until the test calls Pay or Say.
            case "BuyProduct" or "BuySubscription" when Pays:
                Pay((string)args[1]!);
                break;
        }
    }

    /// <summary>
    /// Queries do not raise Called and so leave no line. The cast goes through object because a
    /// string cannot be cast to T directly.
    /// </summary>
    public T? CallStatic<T>(string methodName, params object?[] args) => methodName == "GetProductsList" ? (T?)(object?)Products : default;

    static string Text(object? argument) => argument switch
    {
        Game => "app",
        string[] texts => $"[{string.Join(',', texts)}]",
        IReadOnlyDictionary<string, string> map => $"{{{string.Join(',', map.Select(entry => $"{entry.Key}={entry.Value}"))}}}",
        _ => argument?.ToString() ?? "null",
    };

    async Task Deliver()
    {
        while (true)
        {
            // Waiting before looking means that no answer arrives inside the call that asked for
            // it.
            await Frame.Next(CancellationToken.None);
            if (_messages.TryDequeue(out Action<BillingListener>? message))
                message(BillingListener.Instance!);
        }
    }
}
