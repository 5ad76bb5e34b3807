namespace Tessary.Platform.Consent;

/// <summary>The consent service while the platform is built.</summary>
interface IPlayerConsentInternal
{
    IPlayerConsent? Instance { get; }

    void Initialize();
}
