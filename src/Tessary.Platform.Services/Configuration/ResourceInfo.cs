/*
 * Describes a resource that a request failed on, whether the server reported it or
 * ConfigurationApiException built it.
 */
namespace Tessary.Platform.Configuration;

/// <summary>What couldn't be had.</summary>
public sealed record ResourceInfo : SingleError
{
    /// <summary>
    /// JSON is read through this constructor too, so parameter and property names must match.
    /// Setting Type labels locally made instances like the server's.
    /// </summary>
    public ResourceInfo(string? resourceType, string? resourceName, string? owner, string? description) =>
        (Type, ResourceType, ResourceName, Owner, Description) = (TypePrefix + nameof(ResourceInfo), resourceType, resourceName, owner, description);

    public string? ResourceType { get; }
    public string? ResourceName { get; }
    public string? Owner { get; }
    public string? Description { get; }

    public override string ToString() =>
        $"ResourceType = {ResourceType}\nResourceName = {ResourceName}\nOwner = {Owner}\nDescription = {Description}";
}
