/*
 * Creates the account manager's counters and adds to those that are kept per provider. The
 * constructor calls SetupTelemetryCounters once, which fills four plain fields and a dictionary
 * keyed by provider and outcome. Accept and Refuse add to the fields directly, while the provider
 * operations go through the two Increment wrappers, which look the counter up and only log a
 * warning if there is none.
 */
using System.Diagnostics.CodeAnalysis;
using Tessary.Platform.Telemetry;

namespace Tessary.Platform.Account;

// How often each of its operations works and fails.
partial class PlatformAccountManager
{
    /// <summary>
    /// Each row is paired with each row of CountedOutcomes, so 4 providers and 4 outcomes give 16
    /// counters. A provider type without a row here isn't counted.
    /// </summary>
    static readonly (ProviderType Type, string Words)[] CountedProviders =
    [
        (ProviderType.GameCenter, "game center"),
        (ProviderType.GooglePlayGames, "google play"),
        (ProviderType.Facebook, "facebook"),
        (ProviderType.SignInWithApple, "apple"),
    ];

    static readonly (IncrementType Type, string Metric, string Words)[] CountedOutcomes =
    [
        (IncrementType.Association, PlatformConstants.AssociatedProvidersMetricName, "associated accounts"),
        (IncrementType.Recovery, PlatformConstants.RecoveredAccountsMetricName, "recovered accounts"),
        (IncrementType.AssociationFail, PlatformConstants.ProviderAssociationFailuresMetricName, "account association failures"),
        (IncrementType.RecoveryFail, PlatformConstants.AccountRecoveryFailuresMetricName, "account recovery failures"),
    ];

    readonly Dictionary<(ProviderType, IncrementType), ICounter> _providerCounters = [];
    ICounter _accountsCreated, _accountCreationFailures, _accountsAuthenticated, _accountAuthenticationFailures;

    enum IncrementType { Recovery, Association, RecoveryFail, AssociationFail }

    /// <summary>
    /// Lets the constructor leave these non-nullable fields to this method; each field named here
    /// must be assigned on every path through it.
    /// </summary>
    [MemberNotNull(nameof(_accountsCreated), nameof(_accountCreationFailures))]
    [MemberNotNull(nameof(_accountsAuthenticated), nameof(_accountAuthenticationFailures))]
    void SetupTelemetryCounters(IPlatformMetrics metrics)
    {
        _accountsCreated = Counter(PlatformConstants.AccountsCreatedMetricName, "created accounts");
        _accountCreationFailures = Counter(PlatformConstants.AccountCreationFailuresMetricName, "account creation failures");
        _accountsAuthenticated = Counter(PlatformConstants.AccountsAuthenticatedMetricName, "authenticated accounts");
        _accountAuthenticationFailures = Counter(PlatformConstants.AccountAuthenticationFailuresMetricName, "account authentication failures");
        foreach (var outcome in CountedOutcomes)
        {
            foreach (var provider in CountedProviders)
            {
                // The four counters of one outcome share a metric name, so this tag is what tells
                // the providers apart.
                var tags = new Dictionary<string, string> { ["provider"] = provider.Type.ToCanonicalString() };
                // For Facebook and Recovery the description reads "Account Manager SDK recovered
                // accounts with facebook provider".
                _providerCounters[(provider.Type, outcome.Type)] = Counter(outcome.Metric, $"{outcome.Words} with {provider.Words} provider", tags);
            }
        }

        ICounter Counter(string name, string what, Dictionary<string, string>? tags = null) =>
            metrics.CreateCounter(name, $"Account Manager SDK {what}", "", tags);
    }

    void IncrementProvidersCounters(ProviderType provider, IncrementType type) => Increment(provider, type, "Counter");

    void IncrementProviderFailsCounters(ProviderType provider, IncrementType type) => Increment(provider, type, "Failure counter");

    /// <summary>
    /// The kind only words the warning; both wrappers search the same dictionary.
    /// </summary>
    void Increment(ProviderType provider, IncrementType type, string kind)
    {
        if (_providerCounters.TryGetValue((provider, type), out ICounter? counter))
            counter.Add(1);
        else
            Logger?.LogWarning($"{kind} for ProviderType {provider} will not be incremented since it doesn't exist.");
    }
}
