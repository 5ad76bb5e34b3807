/*
 * Buys from the stalls by one pattern: decide what is wanted, walk in through Enter, then repeat
 * TryBuy until it finds no more. Books, baits and pet food are checked against the hero's state
 * before he walks; for equipment he goes to look at the offers first. TryBuy takes the dearest
 * offer that is wanted and affordable, and stops the player if the purse or the offers don't match
 * the purchase.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;
using Vantor.Interface.Kit;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Shops;

namespace Vantor.Bot.Town;

/// <summary>Goes to the four stalls and buys what he wants and can pay for.</summary>
sealed class Shopper(Player player, Square square)
{
    /// <summary>
    /// The smithy's refresh needs more tokens than are kept: with 3 he pays one, with 2 he doesn't.
    /// </summary>
    const int EnoughBaits = 4, RefreshTokensKept = 2;

    /// <summary>He spends at most this share of his purse on one bundle of baits or one fish.</summary>
    const float Pastime = 0.1f;

    CharacterData Hero => player.Hero;
    Hands Hands => player.Hands;

    public void BuyBooks()
    {
        // Enter stands last because it makes him walk; he goes only if a wanted book is
        // affordable.
        if (!Hero.GetAvailableBooks().Any(book => IsWanted(book) && book.Cost <= Hero.Coins) || Enter<BookShopEncounter, BookShop>() is not { } shop)
            return;

        while (TryBuy(shop, offer => IsWanted(offer.Goods), book => $"the book \"{book.ShopName}\"")) { }

        // The book must be the very next level: one of level 3 is wanted only at mastery level 2.
        // A claimable book of the same category rules out another, since both would draw on that
        // category's points.
        bool IsWanted(BookRecord book) =>
            Hero.GetMasteryLevel(book.MasteryType) == book.Level - 1 && Hero.GetMasteryPoints(book.Category) >= book.SkillPointCost
            && !Hero.GetClaimableBooks().Any(owned => owned.Category == book.Category);
    }

    public void BuyEquipment()
    {
        if (Enter<ShopEncounter, Shop>() is not { } shop)
            return;

        // Done at most once a visit. The loop below reads the offers again, so it sees the new
        // goods.
        if (!shop.Offers.Any(offer => player.Temper.WouldWear(offer.Goods)) && Hero.ShopRefreshTokens > RefreshTokensKept)
        {
            player.Tell("The smithy has nothing for him; he pays a token for new goods.");
            Hands.Click(shop, "Refresh");
        }

        while (TryBuy(shop, offer => player.Temper.WouldWear(offer.Goods), item => $"the {item.GetName()}"))
        {
            // The overlay has to be gone before the next round clicks in the shop again.
            NewItemOverlay overlay = Hands.WaitFor<NewItemOverlay>();
            Hands.Click(overlay, "Equip");
            Hands.WaitUntilGone(overlay);
        }
    }

    public void BuyBaits()
    {
        // Even when baits are short he goes only one time in three; the walk comes last.
        if (NeedsBaits() && player.Dice.Next(3) == 0 && Enter<BaitShopEncounter, BaitShop>() is { } shop)
        {
            // Need and price limit are worked out anew for each purchase: a purse of 200 allows a
            // price of 20, and the 180 left allow 18.
            while (TryBuy(shop, offer => NeedsBaits() && offer.Price <= Pastime * Hero.Coins, bundle => $"{bundle.BundleSize} {bundle.Id} baits")) { }
        }

        static bool NeedsBaits() => PlayerState.Baits.Values.Sum() < EnoughBaits;
    }

    public void BuyPetFood()
    {
        if (Hero.Pet is not { } pet || !pet.FoodRequests.Any(IsLacking) || Enter<PetShopEncounter, PetShop>() is not { } shop)
            return;

        while (TryBuy(shop, offer => offer.Price <= Pastime * Hero.Coins && pet.FoodRequests.Any(wish => wish.Fish == offer.Goods && IsLacking(wish)),
            fish => $"a {fish.Id}")) { }

        // A wish for 3 fish is lacking with 2 in stock and no longer with 3. A fish that isn't in
        // stock counts as 0.
        static bool IsLacking(FoodRequest wish) =>
            wish is { IsFulfilled: false, Fish: { } fish } && PlayerState.Fishes.GetValueOrDefault(fish) < wish.Amount;
    }

    /// <summary>
    /// Null if Find knows no open stall of this kind; the callers then skip the errand.
    /// </summary>
    TShop? Enter<TStall, TShop>() where TStall : ShopCounter where TShop : Popup =>
        square.Find<TStall>() is { } stall ? square.WalkInto<TShop>(stall) : null;

    bool TryBuy<TGoods, TCell>(ShopScreen<TGoods, TCell> shop, Func<Offer<TGoods>, bool> wants, Func<TGoods, string> nameOf) where TCell : GoodsCell
    {
        if (shop.Offers.Where(offer => offer.Price <= Hero.Coins && wants(offer)).MaxBy(offer => offer.Price) is not { } chosen)
            return false;

        int purse = Hero.Coins;
        Hands.Click(shop, $"Offer {chosen.Slot}");
        Hands.Click(shop, "Buy");
        // From a purse of 120 and a price of 45 exactly 75 must remain, and the offer must be
        // gone. This also keeps the callers' loops from buying one offer over and over.
        if (Hero.Coins != purse - chosen.Price || shop.Offers.Contains(chosen))
            throw player.Stuck($"He wanted {nameOf(chosen.Goods)} for {chosen.Price}, and his purse went from {purse} to {Hero.Coins}.");

        player.Diary.CoinsSpent += chosen.Price;
        player.Tell($"He buys {nameOf(chosen.Goods)} for {chosen.Price} coins.");
        return true;
    }
}
