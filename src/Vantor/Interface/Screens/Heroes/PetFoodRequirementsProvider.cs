using Vantor.Hero.Pets;

namespace Vantor.Interface.Screens.Heroes;

// PENDING(heroes)
public static class PetFoodRequirementsProvider
{
    public static void UpdatePetFoodRequirements(IReadOnlyList<Pet> pets, (long LastFeedingTime, bool WasRenewed) feedingData) { }
}
