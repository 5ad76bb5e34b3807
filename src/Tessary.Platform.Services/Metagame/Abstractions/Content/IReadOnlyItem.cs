namespace Tessary.Platform.Metagame.Abstractions.Content;

/// <summary>An item that the server grants: its kind, and whatever else the game has put on it.</summary>
public interface IReadOnlyItem
{
    string? ItemInfoId { get; }
    IDictionary<string, object?>? CustomFields { get; }
}
