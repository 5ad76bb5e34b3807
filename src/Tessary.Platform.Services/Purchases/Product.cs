namespace Tessary.Platform.Purchases;

/// <summary>Something for sale at its local price: as the text to show, and in units of the currency.</summary>
public sealed record Product(string Sku, string? Name, string? Price, float PriceValue, string? CurrencyCode, ProductType ProductType);
