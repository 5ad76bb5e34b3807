namespace Tessary.Platform.Store.Entities;

/// <inheritdoc cref="IReadOnlyRefundConversion"/>
public sealed record RefundConversion(string? CurrencyType = null, double RealMoneyValue = 0) : IReadOnlyRefundConversion;
