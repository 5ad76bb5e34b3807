namespace Tessary.Platform.Consent;

/// <summary>Whether the player has to be asked before his data is used, and what he said. Its events may come on any thread.</summary>
public interface IPlayerConsent : IPlatformService
{
    event Action<PlayerConsentStatus>? ConsentResolved;
    event Action<bool>? ShouldAskForConsentUpdated;

    void GrantConsent();

    bool ShouldAskForConsent();

    bool IsInRegulatedRegion();

    PlayerConsentStatus GetConsentStatus();
}
