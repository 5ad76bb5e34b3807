namespace Tessary.Platform.Wallet;

/// <summary>Converts within the cache. False says that the player has too little; where there is no rate it throws.</summary>
interface IWalletCurrencyConverter
{
    bool ConvertTo(long destinationAmount, string source, string destination);

    bool ConvertFrom(long sourceAmount, string source, string destination);
}
