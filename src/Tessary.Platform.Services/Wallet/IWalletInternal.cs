using Tessary.Platform.Analytics;
using Tessary.Platform.Networking;
using Tessary.Platform.Store.Entities;

namespace Tessary.Platform.Wallet;

/// <summary>The wallet as the builder sees it. The adapters for the store exist from the moment that it is told to start.</summary>
interface IWalletInternal
{
    ICharger? CurrencyCharger { get; }
    ICurrencyConverter? CurrencyConverter { get; }

    void Initialize(WalletOptions walletOptions, IAnalytics analytics, IPlatformIdentification identification, IPlatformNetworking networking);
}
