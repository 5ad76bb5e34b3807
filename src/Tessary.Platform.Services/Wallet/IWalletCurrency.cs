namespace Tessary.Platform.Wallet;

/// <summary>How much the player has of one currency.</summary>
public interface IWalletCurrency
{
    string Type { get; set; }
    long Amount { get; set; }
    IDictionary<string, ICurrencyMetadata> Metadata { get; }
}
