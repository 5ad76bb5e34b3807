/*
 * Lets the store receive its options and the services it works with in one call, separate from its
 * construction.
 */
using Tessary.Platform.Analytics;
using Tessary.Platform.Networking;
using Tessary.Platform.Purchases;

namespace Tessary.Platform.Store;

/// <summary>The store as the builder sees it.</summary>
interface IStoreInternal
{
    void Initialize(
        StoreOptions storeOptions, IPurchasesInternal purchases, IAnalytics analytics, IPlatformIdentification identification,
        IPlatformNetworking networking);
}
