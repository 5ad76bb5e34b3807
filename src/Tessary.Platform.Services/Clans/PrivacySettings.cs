namespace Tessary.Platform.Clans;

/// <summary>Whether anybody may walk into a clan, or has to be approved.</summary>
public enum PrivacySettings { Public, Private }
