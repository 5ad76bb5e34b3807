namespace Tessary.Platform.Store.Entities;

/// <summary>What a product grants.</summary>
public interface IReadOnlyContent
{
    IReadOnlyDictionary<string, long>? Currencies { get; }
    IEnumerable<IReadOnlyItem>? Items { get; }
}
