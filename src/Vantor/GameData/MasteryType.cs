namespace Vantor.GameData;

/// <summary>What a hero can learn from books: three weapons, four spells and three skills.</summary>
public enum MasteryType
{
    Sword,
    Bow,
    Staff,
    Fireball,
    Lightning,
    Invisibility,
    Heal,
    Bash,
    Lockpick,
    Toxicology,
}
