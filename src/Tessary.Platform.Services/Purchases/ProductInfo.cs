using System.Globalization;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Purchases;

/// <summary>Something for sale, as the billing platform lists it. Its type is that platform's own word.</summary>
public readonly record struct ProductInfo(string? Name, string? Sku, string? Price, float PriceValue, string? CurrencyCode, string? ProductType)
{
    const float Millionths = 1_000_000;

    public bool IsValid => !string.IsNullOrWhiteSpace(Sku);

    /// <summary>Reads "name;SKU;price;currency;price in millionths;type". Anything less gives a warning and an empty result.</summary>
    public static ProductInfo DeserializeProductInfo(string? text, IPlatformLogger logger)
    {
        if (string.IsNullOrEmpty(text))
        {
            logger.LogWarning("IAP: missing or invalid product information from native call");
            return default;
        }
        if (text.Split(';') is not [var name, var sku, var price, var currencyCode, var value, var type, ..])
        {
            logger.LogWarning("IAP: missing parameters coming from native call");
            return default;
        }
        float priceValue = long.TryParse(value, CultureInfo.InvariantCulture, out long millionths) ? millionths / Millionths : 0;
        return new(name, sku, price, priceValue, currencyCode, type);
    }
}
