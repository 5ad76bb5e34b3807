/*
 * Collects a clan's settings in fields through chained calls, until one of the Build methods
 * passes them to a Clan.
 */
namespace Tessary.Platform.Clans;

/// <summary>Describes a clan step by step. Unless it is told otherwise, the clan is public.</summary>
public sealed class ClanBuilder(string name)
{
    string? _region, _description;
    Dictionary<string, string>? _metadata;
    PrivacySettings _privacySettings = PrivacySettings.Public;

    public ClanBuilder WithRegion(string? region) => With(ref _region, region);

    public ClanBuilder WithDescription(string? description) => With(ref _description, description);

    public ClanBuilder WithMetadata(Dictionary<string, string>? metadata) => With(ref _metadata, metadata);

    public ClanBuilder WithPrivacySettings(PrivacySettings privacySettings) => With(ref _privacySettings, privacySettings);

    /// <summary>
    /// Each call gives the clan a fresh GUID as its id, while the metadata dictionary is the same
    /// instance in each clan built.
    /// </summary>
    public Clan Build() => new(name, _privacySettings, _metadata, _region, _description);

    public Clan Build(string identifier) => new(identifier, name, _privacySettings, _metadata, _region, _description);

    /// <summary>
    /// Writes through the reference into the caller's field and returns this builder for chaining.
    /// </summary>
    ClanBuilder With<T>(ref T held, T value)
    {
        held = value;
        return this;
    }
}
