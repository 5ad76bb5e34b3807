namespace Vantor.Gameplay.Dungeon;

/// <summary>What can take the hero out of the player's hands for a while.</summary>
enum Interrupt
{
    Encounter,
    Map,
    TownBar,
}
