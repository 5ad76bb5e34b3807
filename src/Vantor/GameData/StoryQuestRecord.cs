namespace Vantor.GameData;

/// <summary>A quest of the story line that follows another and plays in a scene of its own. No table holds any at present.</summary>
public sealed record StoryQuestRecord(
    string SceneName, QuestInfo Info, int RequiredAmount, string RequiredItem, string QuestRequired, string KillAllEnemies,
    string RequiredEnemies, int MinRequiredEnemyEnc, int MaxRequiredEnemyEnc, string RequiredPet, int? PetLevel)
    : QuestRecord(
        SceneName, Info, RequiredAmount, RequiredItem, "", "", "", "",
        KillAllEnemies, null, RequiredEnemies, MinRequiredEnemyEnc, MaxRequiredEnemyEnc, RequiredPet, PetLevel);
