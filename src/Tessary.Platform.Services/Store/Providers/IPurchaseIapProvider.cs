namespace Tessary.Platform.Store.Providers;

/// <summary>Has a product paid with real money.</summary>
interface IPurchaseIapProvider : IPurchaseIap, IDisposable;
