namespace Vantor.LevelGenerator;

/// <summary>How much of everything a level holds. Each range includes both its ends.</summary>
public readonly record struct LevelGraphSpec
{
    public int FightCountMin { get; init; }
    public int FightCountMax { get; init; }
    public int KeyGatesMin { get; init; }
    public int KeyGatesMax { get; init; }
    public int OptionalFightsMin { get; init; }
    public int OptionalFightsMax { get; init; }
    public int TreasureCountMin { get; init; }
    public int TreasureCountMax { get; init; }
    public int SupportItemMin { get; init; }
    public int SupportItemMax { get; init; }
    public int FountainCountMin { get; init; }
    public int FountainCountMax { get; init; }
    public int AltarCountMin { get; init; }
    public int AltarCountMax { get; init; }
    public int LockedTreasureRoomMax { get; init; }

    /// <summary>How often a branch or a second route is added.</summary>
    public int GraphRewriteCountMainPath { get; init; }

    /// <summary>How many more branches are added after those.</summary>
    public int GraphRewriteCountAdditional { get; init; }
}
