namespace Vantor.Gameplay.Fights;

/// <summary>What one fight has cost and dealt so far. All damage is counted as a positive number.</summary>
sealed class SimulationStats(int initialHealth, int initialMana)
{
    public int InitialHealth => initialHealth;
    public int InitialMana => initialMana;
    public int DamageTaken { get; set; }
    public int ActualDamageDealt { get; set; }

    /// <summary>Includes what went beyond an enemy's last point of health.</summary>
    public int RawDamageDealt { get; set; }

    public int FireballUsed { get; set; }
    public int LightningUsed { get; set; }
    public int HealUsed { get; set; }
    public int PetUsed { get; set; }
}
