using CorvaneCore.Logging;
using Vantor.Combat;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Hero;

// What the hero wears, and which pet comes along.
partial class CharacterData
{
    public Weapon Weapon { get; private set; }
    public Armor Armor { get; private set; }
    public Boots? Boots { get; private set; }
    public Ring? Ring { get; private set; }
    public Pet? Pet { get; private set; }

    public bool IsProjectileWeapon => Weapon is Bow or Staff;

    public static MasteryType GetMasteryTypeForItem(Item? item) => item switch
    {
        Sword => MasteryType.Sword,
        Bow => MasteryType.Bow,
        Staff => MasteryType.Staff,
        _ => throw new ArgumentException($"No Mastery type enum for {typeof(Item).FullName}"),
    };

    public int GetWeaponMastery(Weapon weapon) => GetMasteryLevel(GetMasteryTypeForItem(weapon));

    /// <summary>Weapon, armor, boots and ring, as far as they are worn.</summary>
    public List<Item> GetEquippedItems() => [.. new Item?[] { Weapon, Armor, Boots, Ring }.OfType<Item>()];

    public bool IsItemEquipped(Item item) => item == Weapon || item == Armor || item == Boots || item == Ring;

    /// <summary>What is worn in the slot that the item would take.</summary>
    public Item? GetEquippedInSlotOf(Item item) => item switch
    {
        Items.Weapon => Weapon,
        Items.Armor => Armor,
        Items.Boots => Boots,
        _ => Ring,
    };

    public bool CanEquip(Item item) => CanEquip(item, out _);

    /// <param name="result">Why not, in words for the player; otherwise empty.</param>
    public bool CanEquip(Item item, out string result)
    {
        if (XpLevel < item.Definition.PowerLevel)
            result = $"You must be level {item.Definition.PowerLevel} to equip this item";
        else if (item is Weapon weapon && GetWeaponMastery(weapon) == 0)
            result = $"Unlock {BookRecord.GetBookRecord(GetMasteryTypeForItem(weapon), 1).ShopName} to equip";
        else
            result = "";
        return result == "";
    }

    /// <summary>Replaces what is worn in the item's slot. Health and mana shrink to the new maximums, and never grow.</summary>
    public void Equip(Item item, bool equippedByPlayer)
    {
        if (!CanEquip(item, out string reason))
            throw new InvalidOperationException($"Cannot equip item: {reason}");

        Weapon = item as Weapon ?? Weapon;
        Armor = item as Armor ?? Armor;
        Boots = item as Boots ?? Boots;
        Ring = item as Ring ?? Ring;

        CombatSpec spec = GetCombatSpec(isPetAlive: true);
        Health = Math.Max(1, Math.Min(Health, spec.MaxHealth));
        Mana = Math.Max(0, Math.Min(Mana, spec.MaxMana));
        if (equippedByPlayer)
            MarkTutorialStepSeen(TutorialInstructionStep.Inventory);
        Logger.LogDebug($"Equipment changed: Health={Health} Mana={Mana} {spec}");
    }

    public bool IsPetEquipped(Pet pet) => pet == Pet;

    public bool CanEquipPet(Pet pet) => CanEquipPet(pet, out _);

    public bool CanEquipPet(Pet pet, out string result)
    {
        result = XpLevel < pet.PowerLevel ? $"You must be level {pet.PowerLevel} to have this pet" : "";
        return result == "";
    }

    /// <summary>Asks no questions: a pet that outgrows the hero stays at the hero's side, also over a restart.</summary>
    public void EquipPet(Pet pet, bool equippedByPlayer)
    {
        Pet = pet;
        if (equippedByPlayer)
            MarkTutorialStepSeen(TutorialInstructionStep.Pets);
    }

    public void UnEquipPet() => Pet = null;
}
