namespace Tessary.Platform.Account;

/// <summary>The account that a provider's identity leads to, and all that is linked to it.</summary>
public readonly record struct RecoveredAccount(IPlayerAccount Account, IReadOnlyList<ProviderType> Providers);
