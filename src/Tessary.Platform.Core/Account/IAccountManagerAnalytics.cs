namespace Tessary.Platform.Account;

/// <summary>Hears when an account is linked to a provider, or replaced by the one that a provider leads to.</summary>
public interface IAccountManagerAnalytics
{
    /// <param name="isNewAccountCreation">Whether this is the account's first link.</param>
    /// <param name="isEphemeralAccountIdDiscard">Whether an account was left that nothing leads back to.</param>
    void OnAccountChange(
        string? oldAccountId, string? newAccountId, ProviderType providerType, bool isNewAccountCreation, bool isEphemeralAccountIdDiscard);
}
