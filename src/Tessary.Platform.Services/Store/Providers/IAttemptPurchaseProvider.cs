namespace Tessary.Platform.Store.Providers;

/// <summary>Runs a purchase from the game's wish to its one answer.</summary>
interface IAttemptPurchaseProvider : IAttemptPurchase, IDisposable;
