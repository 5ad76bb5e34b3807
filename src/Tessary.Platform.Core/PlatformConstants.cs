/*
 * Holds text that several services must spell alike, and the path of the platform's assets. The
 * account metric names are put together at compile time from two private prefixes, one built on
 * the other.
 */
namespace Tessary.Platform;

/// <summary>The date format and the names of the metrics that the services share.</summary>
public static class PlatformConstants
{
    /// <summary>
    /// The Z is a literal and converts nothing, so a time must be in UTC before it is formatted.
    /// </summary>
    public const string ISODateFormat = "yyyy-MM-ddTHH:mm:ssZ";

    public const string DefaultMetricRequestDuration = "tessary.platform.sdk.networking.request_duration";
    public const string DefaultMetricBuildTime = "tessary.platform.sdk.build_time";

    public const string AccountsCreatedMetricName = $"{Authentication}accounts_created";
    public const string AccountCreationFailuresMetricName = $"{Authentication}account_creation_failures";
    public const string AccountsAuthenticatedMetricName = $"{Authentication}accounts_authenticated";
    public const string AccountAuthenticationFailuresMetricName = $"{Authentication}account_authentication_failures";
    public const string AssociatedProvidersMetricName = $"{AccountManager}associated_providers";
    public const string ProviderAssociationFailuresMetricName = $"{AccountManager}provider_association_failures";
    public const string RecoveredAccountsMetricName = $"{AccountManager}accounts_recovered";
    public const string AccountRecoveryFailuresMetricName = $"{AccountManager}account_recovery_failures";

    /// <summary>
    /// Changing this renames all eight account metrics, as Authentication starts with it:
    /// accounts_created becomes
    /// "tessary.platform.sdk.account_manager.authentication.accounts_created".
    /// </summary>
    const string AccountManager = "tessary.platform.sdk.account_manager.";
    const string Authentication = $"{AccountManager}authentication.";

    public static string PlatformAssetsPath => Path.Combine(Game.Current.Assets.Folder, "TessaryPlatformSDK");
}
