namespace Tessary.Platform.Store.Entities;

/// <summary>How much real money one unit of a currency is worth.</summary>
public interface IReadOnlyRefundConversion
{
    string? CurrencyType { get; }
    double RealMoneyValue { get; }
}
