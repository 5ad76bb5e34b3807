/*
 * Makes the hero's choices between two dungeons, one method for each step of VisitTown. Books come
 * first, since a learned mastery can allow equipment that is bought or put on next, and scrapping
 * follows once the best is worn.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;

namespace Vantor.Tests.Hero.Careers;

// What is done in the screens of the town.
partial class Career
{
    static void BuyAndLearnBooks()
    {
        foreach (BookRecord book in Hero.GetAvailableBooks().Where(book => Hero.GetMasteryPoints(book.Category) >= book.SkillPointCost))
        {
            if (book.Cost <= Hero.Coins)
                Hero.BuyBook(book);
        }
        // Asked anew after each book, because learning uses up points.
        while (Hero.GetClaimableBooks().FirstOrDefault() is { } book)
            Hero.Learn(book);
    }

    static void BuyItems()
    {
        foreach (Offer<Item> offer in EquipmentStock.Build(Hero, Tweakable.Instance.Shop.RarityCostFactor))
        {
            // Coins and worn items change with each purchase: power 4 and then 5 buys both, 5 and
            // then 4 only the first.
            if (offer.Price > Hero.Coins || !IsBetter(offer.Goods))
                continue;
            PlayerState.Items.Buy(offer);
            Hero.PutOn(offer.Goods);
        }
    }

    static void WearTheBestAndScrapTheRest()
    {
        foreach (Item item in PlayerState.Items.Where(IsBetter))
            Hero.PutOn(item);
        // Copied to an array, as scrapping changes the list being read.
        foreach (Item item in PlayerState.Items.Except(Hero.GetEquippedItems()).ToArray())
            PlayerState.Items.Scrap(item);
    }

    /// <summary>Each gets the first meal that it asks for. The fish are taken as caught.</summary>
    static void FeedPets()
    {
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, Hero.GetPetFeedingData());
        foreach (Pet pet in PlayerState.Pets.Where(pet => pet.OpenRequests.Contains(pet.FoodRequests[0])))
        {
            // Sets the bag to exactly what the meal needs.
            PlayerState.DebugBag.Fishes[pet.FoodRequests[0].Fish!] = pet.FoodRequests[0].Amount;
            PlayerState.Fishes.Feed(pet, slot: 0);
        }
        if (PlayerState.Pets.Where(Hero.CanEquipPet).MaxBy(pet => pet.PowerLevel) is { } best)
            PlayerState.Pets.TakeAlong(best);
    }

    /// <summary>
    /// Equal power is no reason to change.
    /// </summary>
    static bool IsBetter(Item item) =>
        Hero.CanEquip(item) && item.Definition.PowerLevel > (Hero.GetEquippedInSlotOf(item)?.Definition.PowerLevel ?? 0);
}
