namespace Vantor.Hero.Saving;

/// <summary>What the player should be told about the save, the mildest first.</summary>
public enum SaveTrouble
{
    None,

    /// <summary>A quest, an item or a number doesn't fit this game. The hero goes on without it; the whole save was copied aside.</summary>
    PartsLeftOut,

    /// <summary>The file was damaged and put aside. The save before it was loaded.</summary>
    BackupLoaded,

    /// <summary>Nothing could be loaded. All was put aside, and a new hero begins.</summary>
    HeroPutAside,

    /// <summary>The disk refused the last save. The game goes on, and tries again every few seconds.</summary>
    CannotWrite,
}
