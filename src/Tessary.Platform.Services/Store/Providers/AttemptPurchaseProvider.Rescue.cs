using Tessary.Platform.Shared.Economy;

namespace Tessary.Platform.Store.Providers;

/// <summary>When the player is short of a currency: a conversion, or failing that a top-up for real money. Neither is ever undone.</summary>
partial class AttemptPurchaseProvider
{
    /// <summary>In seconds of real time. A converter has no way to say that it failed.</summary>
    const float ConversionLimit = 60;

    async Task<Rescue> RescueCurrencies(IReadOnlyDictionary<string, long> price)
    {
        IReadOnlyDictionary<string, long> missing = converter.MissingCurrencies(price);
        if (!converter.ExistsConversionsTo([.. missing.Keys]))
            return await TopUp(price);

        (ConversionPair[] pairs, IReadOnlyDictionary<string, long> costs) = ConversionsFor(missing);
        if (!await Ask<bool>(answer => confirmationHook.ConversionConfirmationHook(pairs, () => answer(true), () => answer(false))))
        {
            logger.LogError("Currency conversion was declined");
            return new(Errors.CurrencyConversionDeclined);
        }

        bool canPay = charger.HasEnoughCurrency(costs);
        if (canPay && await Convert(pairs))
            return new(ConvertedCurrencies: true);
        logger.LogError("Currency conversion has failed");

        // A conversion that went unanswered may have happened all the same, so nobody is asked for real money on top of it.
        return canPay ? new(Errors.CurrencyConversionFailed) : await TopUp(price);
    }

    async Task<bool> Convert(ConversionPair[] pairs)
    {
        var converted = new TaskCompletionSource();
        converter.ConvertCurrencies(pairs, () => converted.TrySetResult());

        using var limit = new CancellationTokenSource();
        await Task.WhenAny(converted.Task, Frame.Delay(ConversionLimit, limit.Token, unscaled: true));
        limit.Cancel();
        return converted.Task.IsCompleted;
    }

    async Task<Rescue> TopUp(IReadOnlyDictionary<string, long> price)
    {
        IReadOnlyDictionary<string, long> missing = converter.MissingCurrencies(price);
        if (converter.ExistsConversionsTo([.. missing.Keys]))
            missing = converter.MissingCurrencies(ConversionsFor(missing).Costs);

        if (await Ask<string?>(answer => topUpHook.CallIapToAcquireCurrencyHook(missing, answer, _ => answer(null))) is not { } chosen)
            return new(Errors.PurchaseDeclined);

        // The hook may have answered on any thread.
        Outcome outcome = await await threading.Dispatch(() => Buy(chosen, placement: null));
        return new(outcome.Error, SupplementaryIapProductId: chosen);
    }

    /// <summary>The costs are currencies to spend, which only the pairs tell for sure: a converter may key its own map by what is wanted.</summary>
    (ConversionPair[] Pairs, IReadOnlyDictionary<string, long> Costs) ConversionsFor(IReadOnlyDictionary<string, long> missing)
    {
        IReadOnlyDictionary<string, long> costs = converter.GetConversionCosts(missing);
        ConversionPair[] pairs = converter.GetConversionPairs(missing);
        if (pairs.Length > 0)
            costs = new OrderedDictionary<string, long>(pairs.AggregateBy(pair => pair.Source.Type, 0L, (sum, pair) => sum + pair.Source.Amount));
        return (pairs, costs);
    }

    /// <summary>Calls a hook on the main thread and waits for its first answer.</summary>
    async Task<T> Ask<T>(Action<Action<T>> hook)
    {
        var answer = new TaskCompletionSource<T>();
        await threading.Dispatch(() => hook(value => answer.TrySetResult(value)));
        return await answer.Task;
    }

    sealed record Rescue(Error? Error = null, bool ConvertedCurrencies = false, string SupplementaryIapProductId = "");
}
