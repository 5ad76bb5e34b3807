namespace Vantor.GameData;

/// <summary>How rare an item, a fish or a bait is.</summary>
public enum Rarity
{
    Common,
    Rare,
    Epic,
    Legendary,
}
