namespace Tessary.Platform.Consent;

/// <summary>What the player has said about the use of his data. The numbers are the consent library's.</summary>
public enum PlayerConsentStatus { Unknown, NotApplicable, Granted, NotGranted }
