/*
 * Tends to equipment, pets and fish on the pages of the hero's screen. Each public method loops
 * over the current PlayerState until nothing is left to do, and each step opens the page it needs
 * through Open. Use and Feed wait until the state shows the result, because the loops choose their
 * next step from it.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Interface.Screens.Cells;
using Vantor.Interface.Screens.Heroes;

namespace Vantor.Bot.Town;

/// <summary>The hero's screen: what he wears, his pets and his fish.</summary>
sealed class Wardrobe(Player player, Square square)
{
    /// <summary>Of one kind that no pet asks for.</summary>
    const int TooManyFish = 4;

    CharacterData Hero => player.Hero;
    Hands Hands => player.Hands;
    /// <summary>
    /// Evaluated anew at each use, so the loops in Dress and the wait in Use see what the bag holds
    /// at that moment.
    /// </summary>
    IEnumerable<Item> Bag => PlayerState.Items.Where(item => !Hero.IsItemEquipped(item));

    /// <summary>He keeps what he has yet to grow into.</summary>
    public void Dress()
    {
        // Dressing must precede scrapping, or the second loop would scrap things that he would
        // rather wear.
        while (Bag.Where(player.Temper.WouldWear).MaxBy(player.Temper.WorthOf) is { } better)
            Use(better, "Equip", "puts on");
        // At level 5 an item of power 5 goes and one of power 6 stays.
        while (Bag.FirstOrDefault(item => item.Definition.PowerLevel <= Hero.XpLevel) is { } spare)
            Use(spare, "Scrap", "scraps");
    }

    /// <summary>He takes each new pet along, and feeds them all.</summary>
    public void TendPets()
    {
        // An unseen pet goes first, then the present companion, then the first he owns. Nothing is
        // clicked if that is the present one or if he has no pet.
        if ((Hero.UnseenPets.FirstOrDefault() ?? Hero.Pet ?? PlayerState.Pets.FirstOrDefault()) is { } companion && companion != Hero.Pet)
        {
            Hands.Click(Visit(companion), "Take along");
            player.Tell($"From now on the {companion.Name} comes along.");
        }

        foreach (Pet pet in PlayerState.Pets)
        {
            while (pet.IsAnyFoodRequestFulfillable(PlayerState.Fishes))
                Feed(pet);
        }
    }

    public void SellFish()
    {
        // If no stock matches, FirstOrDefault gives a pair with a null key, which the pattern
        // refuses, and the loop ends. Four of a kind are sold, three are kept.
        while (PlayerState.Fishes.FirstOrDefault(stock => stock.Value >= TooManyFish && !IsWishedFor(stock.Key)) is ({ } fish, int count))
        {
            HeroPopup screen = Open(Key.Digit3);
            Hands.Click(screen.Parts<FishItem>().First(cell => cell.Fish == fish && cell.Clicked != null));
            Hands.Click(screen.Parts<FishItemInfoPanel>()[0].SellAllButton);
            player.Tell($"He sells {count} of the {fish.Id}.");
        }

        static bool IsWishedFor(FishRecord fish) => PlayerState.Pets.Any(pet => pet.FoodRequests.Any(wish => wish.Fish == fish && !wish.IsFulfilled));
    }

    HeroPopup Open(Key page)
    {
        HeroPopup screen = square.OpenTab<HeroPopup>(Key.H);
        HeroTab tab = screen.Parts<HeroTab>().Single(tab => tab.Key == page);
        if (!tab.IsSelected)
            Hands.Click(tab);
        return screen;
    }

    void Use(Item item, string button, string deed)
    {
        HeroPopup screen = Open(Key.Digit1);
        Hands.Click(screen.Control("Bag")!.FindAll<InventoryItemImage>().Single(cell => cell.Item == item));
        Hands.Click(screen, button);
        // This holds for both buttons, since an item leaves the bag by being worn as well as by
        // being scrapped.
        Hands.WaitUntil(() => !Bag.Contains(item), $"the {item.GetName()} to leave the bag");
        player.Tell($"He {deed} the {item.GetName()}.");
    }

    HeroPopup Visit(Pet pet)
    {
        HeroPopup screen = Open(Key.Digit2);
        // Relies on the pictures standing in the same order as PlayerState.Pets.
        Hands.Click(screen.Parts<PetItemImage>()[PlayerState.Pets.IndexOf(pet)]);
        return screen;
    }

    void Feed(Pet pet)
    {
        // The page is opened before the wishes are read, and rows and wishes are then paired by
        // position. If no row can be fed, the default pair is null and Feed returns; the caller's
        // loop then asks the pet again.
        IReadOnlyList<FoodRequestItem> rows = Visit(pet).Parts<FoodRequestItem>();

        // Opening the screen may have brought new wishes.
        if (rows.Zip(pet.FoodRequests).FirstOrDefault(offer => offer.First.CanFeed) is not ({ } row, { } wish))
            return;

        Hands.Click(row);
        Hands.WaitUntil(() => wish.IsFulfilled, $"the {pet.Name} to eat");
        player.Tell($"He feeds the {pet.Name} with {wish.Amount} {wish.Fish!.Id}; it is at level {pet.PowerLevel}.");
    }
}
