namespace Vantor.Interface.Widgets;

/// <summary>What the player earns.</summary>
public static class VantorResources
{
    public enum Resource { Coins, Trophies, Xp, PetXp }
}
