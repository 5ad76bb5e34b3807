using Tessary.Platform.Logging;

namespace Tessary.Platform.Account.Providers;

/// <summary>Game Center, which this kind of computer doesn't have.</summary>
sealed class GameCenterProvider(IPlatformLogger logger) : NotAvailableProvider(logger)
{
    public override string GetProviderName() => ProviderType.GameCenter.ToCanonicalString();
}
