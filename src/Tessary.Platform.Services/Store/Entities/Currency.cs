using Tessary.Platform.Wallet.Entities;

namespace Tessary.Platform.Store.Entities;

/// <summary>An amount of a currency. It never equals a currency of another service.</summary>
public sealed record Currency(string Type, long Amount) : IReadOnlyCurrency
{
    public override int GetHashCode() => unchecked(Type.GetHashCode() * 33) ^ Amount.GetHashCode();

    public override string ToString() => $"Currency {{ Type: {Type}, Amount: {Amount} }}";
}
