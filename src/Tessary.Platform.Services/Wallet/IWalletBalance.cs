namespace Tessary.Platform.Wallet;

/// <summary>The player's currencies by their type. One that came from the cache shows later changes too.</summary>
public interface IWalletBalance
{
    IDictionary<string, IWalletCurrency> Currencies { get; }
}
