/*
 * Hands the library's calls to the delegates given at construction, and drops a call whose
 * delegate is null.
 */
namespace Tessary.Platform.Consent;

/// <inheritdoc cref="IPlayerConsentAndroidCallbackBridge"/>
sealed class PlayerConsentAndroidCallbackBridge(
    Action<bool>? shouldAskUpdated, Action<PlayerConsentStatus>? statusUpdated, Action<PlayerConsentStatus>? resolved)
    : IPlayerConsentAndroidCallbackBridge
{
    public void OnShouldAskForConsentUpdated(bool shouldAskForConsent) => shouldAskUpdated?.Invoke(shouldAskForConsent);

    /// <summary>
    /// The cast checks nothing: 2 becomes Granted, but 7 would be passed on as a status without a
    /// name.
    /// </summary>
    public void OnConsentStatusUpdated(int consentStatus) => statusUpdated?.Invoke((PlayerConsentStatus)consentStatus);

    public void OnConsentResolved(int consentStatus) => resolved?.Invoke((PlayerConsentStatus)consentStatus);
}
