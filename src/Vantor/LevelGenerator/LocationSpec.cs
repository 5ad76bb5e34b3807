namespace Vantor.LevelGenerator;

/// <summary>A place that levels are built in: its rooms, its looks and who lives there.</summary>
public sealed record LocationSpec
{
    public string LocationId { get; init; } = "";

    /// <summary>As the player reads it.</summary>
    public string LocationName { get; init; } = "";

    public LevelLayoutSpec LayoutSpec { get; init; } = new();

    public LevelGeometrySpec GeometrySpec { get; init; } = new();

    /// <summary>The ids of the enemy families that live here.</summary>
    public IReadOnlyList<string> AvailableEnemies { get; init; } = [];

    /// <summary>The chance that a fight may mix two kinds of enemies.</summary>
    public float MultipleEnemyEncounterOdds { get; init; }

    public AggroRangeList AggroRanges { get; init; } = new();

    public string EnvironmentSceneName { get; init; } = "";

    /// <summary>Sets bare rooms door to door, without encounters: for trying out room templates, never for a quest.</summary>
    public bool UseGraphLayout { get; init; }

    /// <summary>The illustration of the place in quest popups.</summary>
    public string DefaultBackground { get; init; } = "";

    /// <summary>How near the hero must come to set an encounter off, in metres.</summary>
    public sealed record AggroRangeList
    {
        public float AggroRangeMandatoryFight { get; init; } = 5;
        public float AggroRangeOptionalFight { get; init; } = 3;
        public float AggroRangeTreasure { get; init; } = 2;
        public float AggroRangeGate { get; init; } = 2;
        public float AggroRangeFountain { get; init; } = 2;
        public float AggroRangePet { get; init; } = 2;
    }
}
