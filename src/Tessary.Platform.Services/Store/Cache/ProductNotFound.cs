namespace Tessary.Platform.Store.Cache;

/// <summary>The catalogue has no product of this id.</summary>
sealed class ProductNotFound(string productId) : KeyNotFoundException($"Store doesn't contain productId {productId}");
