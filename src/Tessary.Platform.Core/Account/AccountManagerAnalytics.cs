using System.Globalization;
using Tessary.Platform.Analytics;

namespace Tessary.Platform.Account;

/// <summary>Turns a change of the account into an analytics event.</summary>
sealed class AccountManagerAnalytics(IPlatformIdentificationInternal identification, IAnalytics analytics) : IAccountManagerAnalytics
{
    public void OnAccountChange(
        string? oldAccountId, string? newAccountId, ProviderType providerType, bool isNewAccountCreation, bool isEphemeralAccountIdDiscard) =>
        analytics.SendEvent("ChangeAccountId", new Dictionary<string, string?>
        {
            ["oldAccountId"] = oldAccountId,
            ["newAccountId"] = newAccountId,
            ["associatedLoginProvider"] = providerType.ToCanonicalString(),
            ["sessionLengthInSeconds"] = identification.SessionDuration.TotalSeconds.ToString("F0", CultureInfo.InvariantCulture),
            ["isNewAccountCreation"] = isNewAccountCreation ? "true" : "false",
            ["isEphemeralAccountIdDiscard"] = isEphemeralAccountIdDiscard ? "true" : "false",
        });
}
