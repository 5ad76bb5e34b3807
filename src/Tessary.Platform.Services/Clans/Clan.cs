namespace Tessary.Platform.Clans;

/// <summary>A clan, as the game describes it to the service or reads it from there.</summary>
public struct Clan(
    string identifier, string name, PrivacySettings privacySettings, Dictionary<string, string>? metadata, string? region, string? description)
{
    /// <summary>The region of every clan that was read: the service doesn't tell the true one.</summary>
    internal const string UndefinedRegion = "undefined-region";

    public Clan(string name, PrivacySettings privacySettings, Dictionary<string, string>? metadata, string? region, string? description)
        : this(Guid.NewGuid().ToString(), name, privacySettings, metadata, region, description) { }

    public string Id { get; set; } = identifier;
    public string Name { get; set; } = name;
    public PrivacySettings PrivacySettings { get; set; } = privacySettings;
    public int MembershipCount { get; set; }
    public string OwnerID { get; set; } = "";
    public string OwnerName { get; set; } = "";
    public ClanMember[] Roster { get; set; } = [];
    public Dictionary<string, string>? Metadata { get; set; } = metadata;
    public string? Region { get; } = region;
    public string? Description { get; } = description;
}
