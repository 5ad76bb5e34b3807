/*
 * Holds the tuning data that level generation shares and answers lookups in it. LevelOrder goes
 * through the singleton's Instance: it asks for a spec by the quest's GeneratorTag, or for a
 * location by its OverrideLocation when the quest has no tag. Each lookup scans AvailableSpecs
 * from the front, so the order of that array decides between entries that match equally. A miss
 * comes back as null, and the caller has to turn it into an error.
 */
using Vantor.GameData.Tuning;

namespace Vantor.LevelGenerator;

/// <summary>The kinds of level that quests can name, and what all generated levels have in common.</summary>
public sealed record LevelGeneratorTweakable : ScriptableSingleton<LevelGeneratorTweakable>
{
    /// <summary>The name of one of the available specs.</summary>
    public string DefaultSpec { get; init; } = "";

    /// <summary>
    /// Starts empty rather than null, so a lookup before anything is configured finds nothing
    /// instead of throwing.
    /// </summary>
    public LevelSpec[] AvailableSpecs { get; init; } = [];
    /// <summary>
    /// Starts as a complete set of defaults, so leaving it out of an initializer still gives usable
    /// numbers.
    /// </summary>
    public GlobalGeneratorProperties GlobalProperties { get; init; } = new();
    public EncounterPrefabs EncounterTemplates { get; init; } = new();
    public GateEncounterSkillCheckOptions[] KeyGateSkillCheckOptions { get; init; } = [];
    public GateEncounterSkillCheckOptions[] MysteryGateSkillCheckOptions { get; init; } = [];

    /// <summary>The skills that open a gate without its key.</summary>
    public enum SkillCheckSetup { NONE, BASH, LOCKPICK, BASH_AND_LOCKPICK }

    /// <summary>
    /// The comparison is exact, including case. Of two specs with one name the later can't be
    /// reached.
    /// </summary>
    public LevelSpec? GetSpec(string tag) => Array.Find(AvailableSpecs, spec => spec.Name == tag);

    /// <summary>
    /// Several specs may share a location id; the first one's Location is returned, even if the
    /// others carry different settings under that id.
    /// </summary>
    public LocationSpec? GetLocationForId(string id) => Array.Find(AvailableSpecs, spec => spec.Location.LocationId == id)?.Location;

    /// <summary>
    /// Goes through GetSpec, so a tag picks the same entry here as there, and an unknown one gives
    /// null.
    /// </summary>
    public LocationSpec? GetLocationForTag(string tag) => GetSpec(tag)?.Location;

    /// <summary>One kind of gate, and its weight among the others.</summary>
    public sealed record GateEncounterSkillCheckOptions(SkillCheckSetup Setup, float Odds);

    /// <summary>How a level's difficulty is shared out among its fights.</summary>
    public sealed record GlobalGeneratorProperties
    {
        public float OptionalEncounterMultiplierInBaseDamage { get; init; } = 0.5f;
        public float OptionalEncounterDifficultyMultiplier { get; init; } = 0.75f;
        public float OptionalPathSupportItemMultiplier { get; init; } = 0.75f;
        public float EnemySelectionMinimumDifficultyTolerance { get; init; } = 0.2f;
        public float EnemyResolverDifficultySelectionMultiplier { get; init; } = 0.1f;
        public float EnemyResolverDifficultySelectionExponent { get; init; } = 2.5f;
        public float OptionalFightsGuardingTreasures { get; init; } = 1;
        public float MandatoryKeyOdds { get; init; } = 0.1f;
    }

    /// <summary>What the encounters look like, as names of models.</summary>
    public sealed record EncounterPrefabs
    {
        /// <summary>
        /// Names start empty, not null: a model that was left out has to be recognised by its empty
        /// name.
        /// </summary>
        public string ExitPortal { get; init; } = "";
        public string ManaBottle { get; init; } = "";
        public string HealthBottle { get; init; } = "";
        public string TreasureChest { get; init; } = "";
        public string RareItemChest { get; init; } = "";
        public string TreasureChestTrap { get; init; } = "";
        public string SmallPile { get; init; } = "";
        public string BigPile { get; init; } = "";
        public string Fountain { get; init; } = "";
        public string GateStar { get; init; } = "";
        public string GateMoon { get; init; } = "";
        public string GateSun { get; init; } = "";
        public string GateTreasure { get; init; } = "";
        public string KeyStar { get; init; } = "";
        public string KeyMoon { get; init; } = "";
        public string KeySun { get; init; } = "";
        public string Altar { get; init; } = "";
        public string TeleportWaypoint { get; init; } = "";
        public string DamageBuff { get; init; } = "";
        public string AttackSpeedBuff { get; init; } = "";
        public string Pet { get; init; } = "";
    }
}
