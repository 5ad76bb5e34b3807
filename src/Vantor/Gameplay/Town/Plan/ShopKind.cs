namespace Vantor.Gameplay.Town.Plan;

/// <summary>What a stall sells.</summary>
public enum ShopKind
{
    Weapons,
    Books,
    Bait,
    Pets,
}
