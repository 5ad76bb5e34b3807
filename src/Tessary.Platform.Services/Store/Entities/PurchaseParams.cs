namespace Tessary.Platform.Store.Entities;

/// <summary>What the game wants to buy, and where the player asked for it.</summary>
public sealed record PurchaseParams(string ProductId)
{
    public AnalyticsPlacement? AnalyticsPlacement { get; set; }

    /// <summary>For the game's own use: the store doesn't read it.</summary>
    public IDictionary<string, string>? CustomMetadata { get; set; }
}
