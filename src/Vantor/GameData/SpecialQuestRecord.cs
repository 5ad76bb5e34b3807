namespace Vantor.GameData;

/// <summary>A quest that one of the town's people hands out.</summary>
public sealed record SpecialQuestRecord(
    string SceneName, QuestInfo Info, int RequiredAmount, string RequiredItem,
    string GeneratorTag, string GeneratorSeed, string OverrideLocation, string PredefinedGraphName,
    string KillAllEnemies, LevelGeneratorOverrides? GeneratorOverrides,
    string RequiredEnemies, int MinRequiredEnemyEnc, int MaxRequiredEnemyEnc, string RequiredPet, int? PetLevel)
    : QuestRecord(
        SceneName, Info, RequiredAmount, RequiredItem, GeneratorTag, GeneratorSeed, OverrideLocation, PredefinedGraphName,
        KillAllEnemies, GeneratorOverrides, RequiredEnemies, MinRequiredEnemyEnc, MaxRequiredEnemyEnc, RequiredPet, PetLevel);
