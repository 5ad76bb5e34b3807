namespace Tessary.Platform.Store.Providers;

/// <summary>Tells the service of a purchase for currencies.</summary>
interface IPurchaseUsingCurrencyProvider : IPurchaseUsingCurrency;
