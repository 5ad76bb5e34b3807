using CorvaneCore.Logging;
using CorvaneCore.SystemExtensions;
using Vantor.GameData;

namespace Vantor.Hero.Pets;

/// <summary>Chooses the fish that the pets ask for. They are not saved: the same period and the same pets always give the same wishes.</summary>
public static class PetFoodRequirementsProvider
{
    static readonly ILogger Logger = LogManager.GetLogger(typeof(PetFoodRequirementsProvider).FullName!);

    /// <summary>To be called, with <see cref="CharacterData.GetPetFeedingData"/>, before any request is read.</summary>
    public static void UpdatePetFoodRequirements(IReadOnlyList<Pet> pets, (int LastFeedingTime, bool WasRenewed) feedingData)
    {
        if (feedingData.WasRenewed)
        {
            foreach (Pet pet in pets)
                pet.ResetFoodRequests();
        }

        if (pets.All(pet => pet.IsFoodRequested))
            return;

        // One generator serves all pets in turn, so those that have their wishes draw them again.
        var random = new Random(feedingData.LastFeedingTime);
        foreach (Pet pet in pets)
            ChooseMeals(pet, random);
    }

    /// <summary>The first species that eats a fish, and whether a pet of that species is waiting for it.</summary>
    public static (PetVisualRecord? Eater, bool IsRequired) FindEater(FishRecord fish, IEnumerable<Pet> pets)
    {
        PetVisualRecord? eater = FishRecord.GetEaters(fish).FirstOrDefault();
        return (eater, pets.Any(pet => pet.Name == eater?.Name && pet.OpenRequests.Any(request => request.Fish == fish)));
    }

    static void ChooseMeals(Pet pet, Random random)
    {
        (List<FishRecord> liked, List<float> weights) = FishRecord.GetPetPreferences(pet.Type);
        List<(FishRecord Fish, float Weight)> menu = [.. liked.Zip(weights)];
        foreach ((int slot, FoodRequest request) in pet.FoodRequests.Index())
        {
            PetFeedingSlotRecord meal = PetFeedingSlotRecord.FromCSV()[slot];
            var fitting = menu.FindAll(dish => meal.GetEligibleRarities().Contains(dish.Fish.Rarity) && dish.Fish.FeedingValue <= meal.FeedingValue);
            if (fitting.Count == 0)
            {
                Logger.LogError($"No suitable fish found for pet {pet.Name} for slot {slot}");
                (request.Fish, request.Amount) = (liked[0], 1);
            }
            else
            {
                FishRecord fish = fitting[fitting.Select(dish => dish.Weight).PickWeightedRandomIndex(random)].Fish;
                (request.Fish, request.Amount) = (fish, meal.FeedingValue / fish.FeedingValue);
            }

            menu.RemoveAll(dish => dish.Fish == request.Fish);
        }

        pet.IsFoodRequested = true;
    }
}
