using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Metagame.Abstractions.Wallet;

/// <summary>An amount of one currency. Two are the same when their type and amount are.</summary>
public class Currency : IReadOnlyCurrency, IEquatable<Currency>
{
    public long Amount { get; set; }
    public string? Type { get; set; }

    string IReadOnlyCurrency.Type => Type!;

    public bool Equals(Currency? other) => other != null && (other.Type, other.Amount) == (Type, Amount);

    public override bool Equals(object? obj) => Equals(obj as Currency);

    public override int GetHashCode() => unchecked((Type?.GetHashCode() ?? 0) * 33) ^ Amount.GetHashCode();

    public override string ToString() => $"Currency {{ Type: {Type}, Amount: {Amount} }}";
}
