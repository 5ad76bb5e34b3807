namespace Vantor.Hero.Saving;

/// <summary>What <see cref="PlayerState"/> keeps for the running game.</summary>
sealed class SaveSlot
{
    public PlayerState? State { get; set; }

    /// <summary>How many changes are under way that must not be saved half done.</summary>
    public int Holds { get; set; }

    /// <summary>A save was asked for while it couldn't be written.</summary>
    public bool IsSaveOwed { get; set; }

    public SaveTrouble LoadTrouble { get; set; }
    public bool WasToldOfFailedWrite { get; set; }
}
