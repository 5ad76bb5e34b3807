/*
 * Turns the texts that BillingListener passes on into arguments, and raises the events on which
 * the other half of the class waits. Flags are parsed as booleans, restorations as JSON, and
 * payments as fields between semicolons. Purchases are told to the listeners first and finished
 * with the plug-in afterwards.
 */
using System.Text.Json;

namespace Tessary.Platform.Purchases.Android;

/// <summary>Reading the plug-in's messages. One that doesn't fit its form is logged, and never taken for a success.</summary>
partial class PurchasesAndroidBinding
{
    public void OnProductsUpdateFinished(string successString)
    {
        _logger.LogDebug($"Purchases onProductsUpdateFinished {successString}");
        PurchaseEventArgs args = ReadFlag(successString);
        ProductsUpdated?.Invoke(args);
    }

    public void OnPurchasesRestoreFinished(string resultString)
    {
        _logger.LogDebug($"Purchases OnPurchasesRestoreFinished {resultString}");
        // Null stands for broken JSON and for the literal null alike. The empty arguments have no
        // Success, so the caller's failure callback runs.
        RestoreEventArgs args = ReadRestoration(resultString) ?? Misfit(resultString, new RestoreEventArgs());
        PurchasesRestored?.Invoke(args);
        foreach (RestoredPurchase purchase in args.RestoredPurchases ?? [])
            FinishTransaction(purchase.Sku);
    }

    public void OnBillingStarted(string successString)
    {
        PurchaseEventArgs args = ReadFlag(successString);
        NativeInitialized?.Invoke(args);
        _logger.LogDebug($"Purchases is ready: {successString}");
    }

    public void OnPurchaseSuccess(string successString)
    {
        // Two fields are needed and further ones are ignored: "gold;A1;x" gives the product gold
        // and the order A1, while "gold" alone doesn't fit.
        if (successString.Split(';') is not [var sku, var orderId, ..])
        {
            // Without its order it can't be claimed. Left unfinished, the plug-in will tell it again.
            TransactionEventArgs failure = Misfit(successString, new TransactionEventArgs());
            // A text without a semicolon can still be the bare product of the purchase under way,
            // which then ends as failed. Otherwise that purchase goes on waiting.
            if (successString == _currentPurchaseSku)
                PurchaseFinished?.Invoke(failure);
            return;
        }

        // A success for another product, or when no purchase is under way, has no caller waiting
        // for it and goes out as a pending purchase.
        if (sku == _currentPurchaseSku)
            PurchaseFinished?.Invoke(new() { Success = true, Sku = sku, OrderId = orderId });
        else
            PendingPurchaseSucceeded?.Invoke(new(sku, orderId));
        // Comes last, so that a purchase whose listener throws stays unfinished.
        FinishTransaction(sku);
    }

    public void OnPurchaseError(string errorString)
    {
        _logger.LogDebug($"Purchases onPurchaseFinished {errorString}");
        string[] fields = errorString.Split(';');
        // The names are checked first because Enum.Parse also accepts numbers: "3" would pass as
        // PRODUCT_ALREADY_OWNED.
        PurchaseResult? known = Enum.GetNames<PurchaseResult>().Contains(fields[0], StringComparer.OrdinalIgnoreCase)
            ? Enum.Parse<PurchaseResult>(fields[0], ignoreCase: true)
            : null;
        // A known result without a message is logged but keeps its meaning, so "USER_CANCELED"
        // alone is still a cancellation. An unknown one counts as FAILED.
        PurchaseResult result = known is not null && fields.Length > 1 ? known.Value : Misfit(errorString, known ?? PurchaseResult.FAILED);
        // Whatever has no kind of its own becomes PaymentFailed, even SUCCESS, since it came as an
        // error.
        PurchaseErrorType type = result switch
        {
            PurchaseResult.PRODUCT_ALREADY_OWNED => PurchaseErrorType.ProductAlreadyOwned,
            PurchaseResult.USER_CANCELED => PurchaseErrorType.UserCanceled,
            PurchaseResult.PURCHASE_PENDING => PurchaseErrorType.PurchasePending,
            _ => PurchaseErrorType.PaymentFailed,
        };
        PurchaseFinished?.Invoke(new() { Error = type, ErrorMessage = fields.ElementAtOrDefault(1) });
    }

    public void OnException(string error) => _logger.LogError($"Purchases Exception: {error}");

    void FinishTransaction(string? sku) => _androidNative.CallStatic("FinishTransaction", [sku]);

    /// <summary>
    /// TryParse ignores case, so "True" fits, but "1" is logged and read as false.
    /// </summary>
    PurchaseEventArgs ReadFlag(string text) => new() { Success = bool.TryParse(text, out bool flag) ? flag : Misfit(text, false) };

    static RestoreEventArgs? ReadRestoration(string text)
    {
        try
        {
            RestoreEventArgs? args = JsonSerializer.Deserialize<RestoreEventArgs>(text);
            // A JSON array may contain null entries, and the loop that finishes the purchases
            // reads the Sku of each.
            args?.RestoredPurchases?.RemoveAll(purchase => purchase is null);
            return args;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    T Misfit<T>(string message, T takenAs)
    {
        _logger.LogWarning($"Purchases: a message of the billing plug-in doesn't fit its form: {message}");
        return takenAs;
    }
}
