namespace Tessary.Platform.Store.Entities;

/// <summary>One item that a product grants.</summary>
public interface IReadOnlyItem
{
    /// <summary>The id of the item's definition.</summary>
    string ItemInfoId { get; }

    IReadOnlyDictionary<string, object?>? CustomFields { get; }
}
