/*
 * Tests which fish the pets ask for and how long a wish lasts. Wishes updates the requests of the
 * hero's pets and returns them as text, so two moments can be compared; Wait and Reload stand
 * between them.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Prototypes;

namespace Vantor.Tests.Hero;

public sealed class FoodRequestTests : HeroTest
{
    public FoodRequestTests() => new SampleHero { Pet = PetType.Tiger, OtherPets = [PetType.Dragon] }.Apply();

    [Fact]
    public void Every_pet_asks_for_three_different_fish_that_it_likes_and_that_fit_the_meal()
    {
        Pet[] pets = [.. Enum.GetValues<PetType>().Select(species => Pet.CreatePet(species, 1)!)];
        for (int seed = 0; seed < 100; seed++)
        {
            PetFoodRequirementsProvider.UpdatePetFoodRequirements(pets, (seed, true));
            foreach (Pet pet in pets)
            {
                Assert.Distinct(pet.FoodRequests.Select(request => request.Fish));
                foreach ((FoodRequest request, PetFeedingSlotRecord meal) in pet.FoodRequests.Zip(PetFeedingSlotRecord.FromCSV()))
                {
                    Assert.Contains(pet.VisualRecord, FishRecord.GetEaters(request.Fish!));
                    Assert.Contains(request.Fish!.Rarity, meal.GetEligibleRarities());
                    // The amount is the most whole fish that fit. For a meal of 20 and a fish
                    // worth 6 that is 3, leaving 2; a rest of 6 or more would have room for
                    // another.
                    Assert.InRange(meal.FeedingValue - (request.Amount * request.Fish.FeedingValue), 0, request.Fish.FeedingValue - 1);
                }
            }
        }
    }

    [Fact]
    public void Wishes_outlast_a_restart_and_a_new_pet()
    {
        string[] wishes = Wishes();
        Wait(minutes: 1);
        Reload();
        Assert.Equal(wishes, Wishes());

        PlayerState.DebugBag.Pets.Add(Pet.CreatePet(PetType.Phoenix, 1)!);
        // The new pet comes last, so the older wishes must be the unchanged start of the list.
        Assert.Equal(wishes, Wishes()[..wishes.Length]);
    }

    [Fact]
    public void A_meal_stays_served_until_the_next_period()
    {
        string[] wishes = Wishes();
        // Needs the call to Wishes above, which fills the requests.
        PlayerState.SaveAsOne(() => PlayerState.Pets[0].FoodRequests[1].IsFulfilled = true);
        Reload();
        // Called for its effect: an update within the same period must not reset the served meal.
        Wishes();
        Assert.True(PlayerState.Pets[0].FoodRequests[1].IsFulfilled);

        // One minute past the feeding period, so a new one has surely begun.
        Wait(PetsTweakable.Instance.PetFeedingFrequencyMinutes + 1);
        Assert.NotEqual(wishes, Wishes());
        Assert.False(PlayerState.Pets[0].FoodRequests[1].IsFulfilled);
    }

    static string[] Wishes()
    {
        PetFoodRequirementsProvider.UpdatePetFoodRequirements(PlayerState.Pets, Hero.GetPetFeedingData());
        return [.. PlayerState.Pets.SelectMany(pet => pet.FoodRequests).Select(request => $"{request.Amount} {request.Fish!.Id}")];
    }
}
