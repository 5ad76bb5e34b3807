namespace Tessary.Platform;

/// <summary>Something that the game wants to sell for real money.</summary>
public sealed record ProductConfiguration(string Sku, ProductType ProductType);
