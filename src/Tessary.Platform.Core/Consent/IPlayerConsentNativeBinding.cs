namespace Tessary.Platform.Consent;

/// <summary>The way from the consent service into the consent library, and back.</summary>
interface IPlayerConsentNativeBinding
{
    event Action<PlayerConsentStatus>? OnConsentResolvedBindingAction;
    event Action<bool>? OnShouldAskForConsentUpdatedBindingAction;

    void OnConsentResolved(PlayerConsentStatus consentResult);

    void OnShouldAskForConsentUpdated(bool shouldAskForConsent);

    void GrantConsent();

    void ResetConsent();

    PlayerConsentStatus GetCurrentConsentStatus();

    bool IsInRegulatedRegion();

    bool ShouldAskForConsent();
}
