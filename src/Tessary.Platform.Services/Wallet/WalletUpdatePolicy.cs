namespace Tessary.Platform.Wallet;

/// <summary>Whether the service hears of a change.</summary>
public enum WalletUpdatePolicy
{
    SyncCacheWithService,

    /// <summary>The change lasts until the next balance comes from the service.</summary>
    CacheOnly,
}
