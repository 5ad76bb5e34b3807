namespace Tessary.Platform.Store.Entities;

/// <summary>What the catalogue says about something that is paid with real money.</summary>
public interface IReadOnlyProductSku
{
    /// <summary>The reference price as a text, without a currency sign.</summary>
    string Price { get; }

    /// <summary>The text to show while the billing platform has told no price.</summary>
    string? Fallback { get; }

    double ReferencePrice { get; }
    bool IsNonConsumable { get; }
}
