/*
 * Holds one currency of a balance; type and amount can be changed in place, while the metadata
 * dictionary can't be swapped for another.
 */
namespace Tessary.Platform.Wallet;

/// <inheritdoc cref="IWalletCurrency"/>
public sealed class WalletCurrency(string type, long amount, IDictionary<string, ICurrencyMetadata> metadata) : IWalletCurrency
{
    public string Type { get; set; } = type;
    public long Amount { get; set; } = amount;
    public IDictionary<string, ICurrencyMetadata> Metadata { get; } = metadata;
}
