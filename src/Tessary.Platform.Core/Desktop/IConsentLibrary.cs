using Tessary.Platform.Consent;

namespace Tessary.Platform.Desktop;

/// <summary>The outside library that knows where consent is needed, and keeps the player's answer.</summary>
public interface IConsentLibrary
{
    void Init(Game context, IPlayerConsentAndroidCallbackBridge callbacks);

    void GrantConsent();

    void ResetConsent();

    bool ShouldAskForConsent();

    bool IsInRegulatedRegion();

    /// <summary>The number of a <see cref="PlayerConsentStatus"/>.</summary>
    int GetCurrentConsentStatus();
}
