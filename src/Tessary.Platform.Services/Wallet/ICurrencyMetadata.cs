namespace Tessary.Platform.Wallet;

/// <summary>What the service notes beside a currency.</summary>
public interface ICurrencyMetadata
{
    IReadOnlyDictionary<string, string>? PropertyMap { get; }
}
