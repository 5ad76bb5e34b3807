using Tessary.Platform.Purchases;

namespace Tessary.Platform;

/// <summary>Switches purchases for real money on. The callback hears when their start has ended: the error, or null if all is well.</summary>
public sealed record PurchasesOptions(IReadOnlyList<ProductConfiguration> ProductConfigs, Action<PurchaseError?>? PurchasesInitialized = null);
