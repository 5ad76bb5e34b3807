namespace Tessary.Platform.Wallet.Entities;

/// <summary>An amount of a currency.</summary>
public interface IReadOnlyCurrency
{
    long Amount { get; }
    string Type { get; }
}
