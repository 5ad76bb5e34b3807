using Tessary.Platform.Consent;

namespace Tessary.Platform.Desktop;

/// <summary>No event leaves a desktop, so there is nothing to ask. A consent that is given anyway is kept among the preferences.</summary>
sealed class DesktopConsentLibrary(Preferences preferences) : IConsentLibrary
{
    const string GrantedKey = "Tessary.Platform.PlayerConsent.Granted";

    IPlayerConsentAndroidCallbackBridge? _callbacks;

    public void Init(Game context, IPlayerConsentAndroidCallbackBridge callbacks) => _callbacks = callbacks;

    public void GrantConsent()
    {
        preferences.Set(GrantedKey, 1);
        _callbacks?.OnConsentStatusUpdated(GetCurrentConsentStatus());
        _callbacks?.OnConsentResolved(GetCurrentConsentStatus());
    }

    public void ResetConsent()
    {
        preferences.Remove(GrantedKey);
        _callbacks?.OnConsentStatusUpdated(GetCurrentConsentStatus());
    }

    public bool ShouldAskForConsent() => false;

    public bool IsInRegulatedRegion() => false;

    public int GetCurrentConsentStatus() => (int)(preferences.Has(GrantedKey) ? PlayerConsentStatus.Granted : PlayerConsentStatus.NotApplicable);
}
