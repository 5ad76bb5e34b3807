namespace Tessary.Platform.Store.Entities;

/// <summary>A section of the store's screen.</summary>
public interface IReadOnlySection
{
    string? Id { get; }
    IReadOnlyDictionary<string, object?>? Metadata { get; }
}
