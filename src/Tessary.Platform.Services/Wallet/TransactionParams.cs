namespace Tessary.Platform.Wallet;

/// <summary>Amounts to add or deduct, and where in the game that happens: service and analytics get that as the reason.</summary>
public sealed record TransactionParams(string? TransactionLocation, IReadOnlyDictionary<string, long> Currencies);
