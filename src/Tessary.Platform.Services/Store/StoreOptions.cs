using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Store;

/// <summary>Switches the store on and says how it charges, grants and asks. Without a wallet or a charger, everything is free.</summary>
public sealed class StoreOptions
{
    public StoreOptions() { }

    public StoreOptions(StoreOptions other)
    {
        ContentGiver = other.ContentGiver;
        Charger = other.Charger;
        CurrencyConverter = other.CurrencyConverter;
        CallIapToAcquireCurrencyHook = other.CallIapToAcquireCurrencyHook;
        ConversionConfirmationHook = other.ConversionConfirmationHook;
        StoreInitialized = other.StoreInitialized;
    }

    public IContentGiver? ContentGiver { get; set; }
    public ICharger? Charger { get; set; }
    public ICurrencyConverter? CurrencyConverter { get; set; }
    public ICallIapToAcquireCurrencyHook? CallIapToAcquireCurrencyHook { get; set; }
    public IConversionConfirmationHook? ConversionConfirmationHook { get; set; }

    /// <summary>Hears when the start has ended, and the error if it failed. The billing platform gets ready only afterwards.</summary>
    public Action<IStore?, Error?>? StoreInitialized { get; set; }
}
