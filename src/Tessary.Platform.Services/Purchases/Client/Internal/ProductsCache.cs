using System.Text.Json;

namespace Tessary.Platform.Purchases.Client.Internal;

/// <summary>The last list of products, kept among the preferences so that prices can be shown before the billing platform is ready.</summary>
static class ProductsCache
{
    public const string ProductsKey = "com.platform.purchases.cache.products";

    public static void SaveProducts(IReadOnlyList<Product>? products) =>
        Game.Current.Preferences.Set(ProductsKey, JsonSerializer.Serialize(products, PlatformJson.Options));

    /// <summary>Null if none was ever stored, and empty if what is stored can't be read.</summary>
    public static IReadOnlyList<Product>? GetProducts()
    {
        string text = Game.Current.Preferences.Text(ProductsKey);
        try
        {
            return text == "" ? null : JsonSerializer.Deserialize<List<Product>>(text, PlatformJson.Options);
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored list of products can't be read: {error.Message}");
            return [];
        }
    }
}
