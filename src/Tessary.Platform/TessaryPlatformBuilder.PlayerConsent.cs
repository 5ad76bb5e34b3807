/*
 * Starts player consent if asked to, ahead of the other optional services, and gives the platform
 * the Instance read after Initialize.
 */
using Tessary.Platform.Consent;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    bool _shouldUsePlayerConsent;

    public TessaryPlatformBuilder WithPlayerConsent() => With(ref _shouldUsePlayerConsent, true);

    void BuildPlayerConsent(TessaryPlatform platform)
    {
        if (!_shouldUsePlayerConsent)
            return;
        var consent = new PlayerConsent();
        consent.Initialize();
        platform.PlayerConsent = consent.Instance;
    }
}
