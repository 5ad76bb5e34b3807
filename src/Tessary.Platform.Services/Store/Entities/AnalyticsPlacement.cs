namespace Tessary.Platform.Store.Entities;

/// <summary>Where in the game a purchase began.</summary>
public sealed record AnalyticsPlacement(string? Value)
{
    public static readonly AnalyticsPlacement StoreListing = new(nameof(StoreListing));
    public static readonly AnalyticsPlacement PiggyBank = new(nameof(PiggyBank));
    public static readonly AnalyticsPlacement PopupPersonalOffer = new(nameof(PopupPersonalOffer));
    public static readonly AnalyticsPlacement PopupRollingOffer = new(nameof(PopupRollingOffer));
    public static readonly AnalyticsPlacement OptimisticPurchaseCharging = new(nameof(OptimisticPurchaseCharging));
    public static readonly AnalyticsPlacement AdapterCurrencyConversion = new(nameof(AdapterCurrencyConversion));

    public static AnalyticsPlacement Other(string? value) => new(value);
}
