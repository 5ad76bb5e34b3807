using System.Collections.ObjectModel;
using Vantor.GameData;
using Vantor.Hero.Pets;

namespace Vantor.Hero.Trades;

/// <summary>How many of each fish the hero has. One that has run out stays, with a count of 0.</summary>
public sealed class FishStock : ReadOnlyDictionary<FishRecord, int>
{
    readonly CharacterData _hero;

    public FishStock(CharacterData hero, Dictionary<FishRecord, int> counts) : base(counts) => _hero = hero;

    public void Buy(Offer<FishRecord> offer)
    {
        const string Reason = "PetShop";
        FishRecord fish = offer.Goods;
        Trade.Require(!_hero.IsFoodShopItemPurchased(offer.Slot), $"The fish in slot {offer.Slot} are sold.");
        Trade.Pay(_hero, offer.Price, Reason);
        _hero.MarkFoodShopItemPurchased(offer.Slot);
        Change(fish, fish.BundleSize);
        PlayerState.SaveState();
        Report(fish, fish.BundleSize, Reason);
    }

    /// <summary>Returns the proceeds.</summary>
    public int SellOne(FishRecord fish) => Sell(fish, 1, "One");

    /// <summary>Returns the proceeds.</summary>
    public int SellAll(FishRecord fish) => Sell(fish, this.GetValueOrDefault(fish), "All");

    /// <summary>Serves one of the meals that the pet asks for. Returns the experience that it gains.</summary>
    public int Feed(Pet pet, int slot)
    {
        FoodRequest meal = pet.FoodRequests[slot];
        Trade.Require(meal.Fish is not null && pet.OpenRequests.Contains(meal), $"{pet.Name} doesn't ask for meal {slot}.");
        FishRecord fish = meal.Fish;
        Trade.Require(this.GetValueOrDefault(fish) >= meal.Amount, $"The hero has fewer than {meal.Amount} of {fish.Id}.");

        (int formerLevel, int gain) = (pet.PowerLevel, meal.Amount * fish.Xp);
        pet.GainXp(gain);
        meal.IsFulfilled = true;
        if (pet.PowerLevel != formerLevel)
            _hero.Analytics.TrackPetLevelUp(_hero, pet.Name, formerLevel, pet.PowerLevel);
        Change(fish, -meal.Amount);
        _hero.Analytics.TrackPetFed(_hero, pet.Name, formerLevel, slot, fish.Id, meal.Amount);
        Report(fish, -meal.Amount, "Feeding");
        PlayerState.SaveState();
        return gain;
    }

    /// <summary>A step of <see cref="BaitStock.FishAsync"/>, which saves.</summary>
    internal void Land(FishRecord fish) => Change(fish, 1);

    internal void Report(FishRecord fish, int delta, string reason) =>
        _hero.Analytics.TrackFishAmountChanged(delta, fish.Id, fish.Rarity, reason, this[fish], this);

    /// <param name="share">"One" or "All", as the reports name it.</param>
    int Sell(FishRecord fish, int amount, string share)
    {
        Trade.Require(this.GetValueOrDefault(fish) > 0, $"The hero has no {fish.Id}.");
        int proceeds = amount * fish.SellCost;
        _hero.AddCoins(proceeds, $"SellFish{share}");
        Change(fish, -amount);
        PlayerState.SaveState();
        Report(fish, -amount, $"Sell{share}");
        return proceeds;
    }

    void Change(FishRecord fish, int delta) => Dictionary[fish] = this.GetValueOrDefault(fish) + delta;
}
