namespace Tessary.Platform.Store.Entities;

/// <summary>What a product costs: currencies from the wallet, or real money.</summary>
public interface IReadOnlyPrice
{
    IReadOnlyDictionary<string, long>? Currencies { get; }

    /// <summary>The billing platform's name for what is paid with real money. Null or empty for all else.</summary>
    string? Sku { get; }
}
