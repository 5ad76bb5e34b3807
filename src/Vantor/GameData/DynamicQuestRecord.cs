namespace Vantor.GameData;

/// <summary>A quest that the quest slots offer while the hero's trophies lie in its range.</summary>
public sealed record DynamicQuestRecord(
    string SceneName, QuestInfo Info, int TrophiesRequired, int? MaxTrophies, int RequiredAmount, string RequiredItem,
    string GeneratorTag, string GeneratorSeed, string OverrideLocation, string PredefinedGraphName,
    string KillAllEnemies, LevelGeneratorOverrides? GeneratorOverrides,
    string RequiredEnemies, int MinRequiredEnemyEnc, int MaxRequiredEnemyEnc, string RequiredPet, int? PetLevel)
    : QuestRecord(
        SceneName, Info, RequiredAmount, RequiredItem, GeneratorTag, GeneratorSeed, OverrideLocation, PredefinedGraphName,
        KillAllEnemies, GeneratorOverrides, RequiredEnemies, MinRequiredEnemyEnc, MaxRequiredEnemyEnc, RequiredPet, PetLevel);
