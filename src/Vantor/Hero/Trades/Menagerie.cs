using System.Collections.ObjectModel;
using Vantor.Hero.Pets;
using Vantor.Hero.Quests;

namespace Vantor.Hero.Trades;

/// <summary>All pets of the hero in the order they were found, also the one that comes along.</summary>
public sealed class Menagerie : ReadOnlyCollection<Pet>
{
    readonly CharacterData _hero;

    public Menagerie(CharacterData hero, List<Pet> pets) : base(pets) => _hero = hero;

    public void TakeAlong(Pet pet)
    {
        Trade.Require(Contains(pet), $"{pet.Name} isn't the hero's.");
        _hero.EquipPet(pet, equippedByPlayer: true);
        PlayerState.SaveState();
        _hero.Analytics.TrackPetInteraction(_hero, "Equip", pet.Name, pet.PowerLevel);
    }

    public void LeaveAtHome(Pet pet)
    {
        Trade.Require(_hero.IsPetEquipped(pet), $"{pet.Name} is at home already.");
        _hero.UnEquipPet();
        PlayerState.SaveState();
        _hero.Analytics.TrackPetInteraction(_hero, "Unequip", pet.Name, pet.PowerLevel);
    }

    /// <summary>The end of the run saves.</summary>
    internal void Collect(DungeonAttemptStats run)
    {
        foreach (Pet pet in run.LootPets)
            Items.Add(pet);
    }
}
