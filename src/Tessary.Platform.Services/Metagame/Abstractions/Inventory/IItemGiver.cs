using Tessary.Platform.Metagame.Abstractions.Content;

namespace Tessary.Platform.Metagame.Abstractions.Inventory;

/// <summary>A part of a game that takes granted items in.</summary>
public interface IItemGiver
{
    void Give(IReadOnlyItem[] items);
}
