namespace Vantor.GameData;

/// <summary>One dungeon task: its texts, its goal and the recipe of its dungeon.</summary>
/// <param name="SceneName">The quest's id. Saves hold it, so it is never renamed.</param>
/// <param name="GeneratorTag">The name of the level spec; empty when the dungeon isn't generated.</param>
/// <param name="GeneratorSeed">A number that fixes the dungeon; with any other text each run has its own.</param>
/// <param name="OverrideLocation">The location of a quest without a generator tag.</param>
/// <param name="PredefinedGraphName">The path of a hand-made level.</param>
/// <param name="KillAllEnemies">Any text at all makes every fight mandatory.</param>
/// <param name="RequiredEnemies">Enemy group ids, separated by commas.</param>
public abstract record QuestRecord(
    string SceneName, QuestInfo Info, int RequiredAmount, string RequiredItem,
    string GeneratorTag, string GeneratorSeed, string OverrideLocation, string PredefinedGraphName,
    string KillAllEnemies, LevelGeneratorOverrides? GeneratorOverrides,
    string RequiredEnemies, int MinRequiredEnemyEnc, int MaxRequiredEnemyEnc, string RequiredPet, int? PetLevel)
{
    public string Name => SceneName;
    public bool ShouldKillAllEnemies => !string.IsNullOrEmpty(KillAllEnemies);
    public bool ShouldKillSpecificEnemies => !string.IsNullOrEmpty(RequiredEnemies);
    public string[] RequiredEnemyList => ShouldKillSpecificEnemies ? RequiredEnemies.Split(',') : [];
    public bool ShouldSavePet => !string.IsNullOrEmpty(RequiredPet);

    /// <summary>Matches any piece of the text, so no group id may be part of another.</summary>
    public bool IsRequiredEnemy(string groupId) => ShouldKillSpecificEnemies && RequiredEnemies.Contains(groupId, StringComparison.Ordinal);
}
