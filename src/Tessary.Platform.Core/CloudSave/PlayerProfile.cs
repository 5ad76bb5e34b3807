/*
 * Holds a profile as plain settable values, which both the cloud's answer and the stored copy can
 * fill.
 */
namespace Tessary.Platform.CloudSave;

/// <inheritdoc cref="IPlayerProfile"/>
public sealed class PlayerProfile : IPlayerProfile
{
    public string? Name { get; set; }
    public string? AccountID { get; set; }
    public string? Region { get; set; }
    public string? PictureURL { get; set; }
    public Dictionary<string, string>? Metadata { get; set; }
}
