namespace Vantor.GameData;

/// <summary>What one quest wants to be different in its dungeon. An empty value keeps that of the level spec.</summary>
public sealed class LevelGeneratorOverrides
{
    /// <summary>Enemy group ids, separated by commas.</summary>
    public string OverrideEnemyList { get; init; } = "";

    public float? OverrideMultiEnemyOdds { get; init; }
    public int? OverrideFightCountMin { get; init; }
    public int? OverrideFightCountMax { get; init; }
    public int? OverrideOptionalFightsMin { get; init; }
    public int? OverrideOptionalFightsMax { get; init; }
    public int? OverrideGateCountMin { get; init; }
    public int? OverrideGateCountMax { get; init; }
    public int? OverrideTreasuresMin { get; init; }
    public int? OverrideTreasuresMax { get; init; }
    public int? OverrideSupportItemsMin { get; init; }
    public int? OverrideSupportItemsMax { get; init; }
    public int? OverrideFountainsMin { get; init; }
    public int? OverrideFountainsMax { get; init; }
    public int? OverrideAltarsMin { get; init; }
    public int? OverrideAltarsMax { get; init; }
    public int? OverrideGraphRewritesMain { get; init; }
    public int? OverrideGraphRewritesAdditional { get; init; }
}
