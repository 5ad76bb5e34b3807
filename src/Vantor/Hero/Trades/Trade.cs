using System.Diagnostics.CodeAnalysis;

namespace Vantor.Hero.Trades;

/// <summary>What all trades share. A screen offers only those that can be made, so a refusal is a fault, and comes before any change.</summary>
static class Trade
{
    public static void Require([DoesNotReturnIf(false)] bool condition, string refusal)
    {
        if (!condition)
            throw new InvalidOperationException(refusal);
    }

    public static void Pay(CharacterData hero, int price, string reason)
    {
        Require(price <= hero.Coins, $"The hero can't pay {price} coins out of {hero.Coins}.");
        hero.AddCoins(-price, reason);
    }
}
