namespace Tessary.Platform.Store.Providers;

/// <summary>Carries out a purchase that the attempt has let through.</summary>
interface IPurchaseProvider : IPurchase, IDisposable;
