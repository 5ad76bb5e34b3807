using Vantor.Gameplay.Avatars;
using Vantor.Hero;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Health that comes and goes between fights.</summary>
static class Healing
{
    /// <summary>Changes the hero's health, but never kills him. Returns the change that was made.</summary>
    public static int AddHealthSparingLife(this CharacterData hero, int amount) => hero.AddHealth(Math.Max(1 - hero.Health, amount));

    /// <summary>Gives a pet its share of what heals the hero, shows it, and returns it.</summary>
    public static int ShareHealing(this PetController? pet, int amount)
    {
        int gained = pet == null ? 0 : pet.AddHealth(amount * pet.Pet.HealingEffectPercentage);
        if (gained > 0)
            pet!.AnimateHealth(gained, isDamage: false, fromBattle: false);
        return gained;
    }
}
