namespace Vantor.Hero.Items;

/// <summary>The eight kinds of equipment. Saves hold the numbers, tables the names.</summary>
public enum ItemType
{
    Sword = 0,
    Plate = 1,
    Bow = 2,
    Staff = 3,
    Vest = 4,
    Cape = 5,
    Ring = 6,
    Boots = 7,
}
