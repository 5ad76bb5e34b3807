namespace Tessary.Platform.Clans;

/// <summary>Privacy as the game says it, and as the two flags that the service keeps.</summary>
static class ClansUtils
{
    public static DecodedPrivacySettings DecodePrivacySettings(PrivacySettings privacySettings) =>
        new(AllowApplication: privacySettings is PrivacySettings.Public or PrivacySettings.Private, privacySettings is PrivacySettings.Public);

    public static PrivacySettings EncodeIntoPrivacySettings(DecodedPrivacySettings decodedPrivacySettings) =>
        decodedPrivacySettings is { AllowApplication: true, AutoJoin: true } ? PrivacySettings.Public : PrivacySettings.Private;

    public sealed record DecodedPrivacySettings(bool AllowApplication = false, bool AutoJoin = false);
}
