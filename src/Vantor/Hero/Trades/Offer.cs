namespace Vantor.Hero.Trades;

/// <summary>Something that a shop sells.</summary>
/// <param name="Slot">Its number within the roll. The save remembers a purchase by it.</param>
public sealed record Offer<TGoods>(int Slot, TGoods Goods, int Price);
