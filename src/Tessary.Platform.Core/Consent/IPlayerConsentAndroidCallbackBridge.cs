namespace Tessary.Platform.Consent;

/// <summary>What the consent library calls. A status is the number of a <see cref="PlayerConsentStatus"/>.</summary>
public interface IPlayerConsentAndroidCallbackBridge
{
    void OnShouldAskForConsentUpdated(bool shouldAskForConsent);

    void OnConsentStatusUpdated(int consentStatus);

    void OnConsentResolved(int consentStatus);
}
