/*
 * Binds one shop's next restocking time, its roll and its booking reason together, so that a
 * caller can treat the shops alike. The private constructor leaves the three factories as the way
 * to get one, and BuyNewGoods then trades a token for the roll.
 */
namespace Vantor.Hero.Trades;

/// <summary>How a shop gets new goods: by itself at some time, or at once for a token.</summary>
public sealed class Restocking
{
    readonly CharacterData _hero;
    readonly Action _rollNow;
    readonly string _reason;

    Restocking(CharacterData hero, Func<DateTimeOffset> nextTime, Action rollNow, string reason) =>
        (_hero, NextTime, _rollNow, _reason) = (hero, nextTime, rollNow, reason);

    /// <summary>
    /// A function and not a value, because the time moves on with a roll: call it again instead of
    /// keeping the result.
    /// </summary>
    public Func<DateTimeOffset> NextTime { get; }

    public static Restocking OfEquipment(CharacterData hero) => new(hero, hero.GetNextShopRerollTime, hero.RerollShopItems, "Shop Refreshed");

    public static Restocking OfBaits(CharacterData hero) =>
        new(hero, hero.GetNextBaitShopRerollTime, () => hero.RerollBaitShopItems(forced: true), "Bait Shop Refreshed");

    public static Restocking OfPetFood(CharacterData hero) =>
        new(hero, hero.GetNextPetFoodShopRerollTime, () => hero.RerollPetFoodShopItems(isForced: true), "Pet Shop Refreshed");

    public void BuyNewGoods() => PlayerState.SaveAsOne(() =>
    {
        Trade.Require(_hero.ShopRefreshTokens > 0, "The hero has no token for new goods.");
        _hero.AddShopRefreshTokens(-1, _reason);
        _rollNow();
    });
}
