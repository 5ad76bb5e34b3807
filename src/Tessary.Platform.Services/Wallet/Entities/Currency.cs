namespace Tessary.Platform.Wallet.Entities;

/// <summary>An amount of a currency. It never equals a currency of another service.</summary>
public sealed record Currency : IReadOnlyCurrency
{
    public long Amount { get; set; }
    public string Type { get; set; } = "";

    public override int GetHashCode() => unchecked(Type.GetHashCode() * 33) ^ Amount.GetHashCode();

    public override string ToString() => $"Currency {{ Type: {Type}, Amount: {Amount} }}";
}
