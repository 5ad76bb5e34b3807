/*
 * Follows one grant of consent on a desktop through the event, a newly built platform and a reset.
 */
using Tessary.Platform.Consent;

namespace Tessary.Platform.Tests.Analytics;

public sealed class ConsentTests : PlatformTest
{
    [Fact]
    public void A_desktop_asks_nothing_but_keeps_a_grant_and_tells_of_it_once()
    {
        IPlayerConsent consent = BuildConsent();
        List<PlayerConsentStatus> resolved = [];
        consent.ConsentResolved += resolved.Add;
        Assert.Equal(
            (false, false, PlayerConsentStatus.NotApplicable),
            (consent.ShouldAskForConsent(), consent.IsInRegulatedRegion(), consent.GetConsentStatus()));

        consent.GrantConsent();

        Assert.Equal([PlayerConsentStatus.Granted], resolved);
        Assert.Equal(PlayerConsentStatus.Granted, BuildConsent().GetConsentStatus());
        // The reset goes past the consent object, whose status changes nonetheless, so the status
        // is not remembered from the grant.
        PlayerConsent.GetNativeBinding().ResetConsent();
        Assert.Equal(PlayerConsentStatus.NotApplicable, consent.GetConsentStatus());
    }

    static IPlayerConsent BuildConsent()
    {
        // Clears the static state first, so that one test can build a platform twice and see what
        // was kept.
        TessaryPlatform.ResetState();
        return ((TessaryPlatform)Builder(logsIn: false).WithAnalytics("abc").Build()).PlayerConsent!;
    }
}
