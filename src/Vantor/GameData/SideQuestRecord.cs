namespace Vantor.GameData;

/// <summary>A quest that trophies unlock and that plays in a scene of its own. No table holds any at present.</summary>
public sealed record SideQuestRecord(
    string SceneName, QuestInfo Info, int RequiredAmount, string RequiredItem, int TrophiesRequired, string KillAllEnemies,
    string RequiredEnemies, int MinRequiredEnemyEnc, int MaxRequiredEnemyEnc, string RequiredPet, int? PetLevel)
    : QuestRecord(
        SceneName, Info, RequiredAmount, RequiredItem, "", "", "", "",
        KillAllEnemies, null, RequiredEnemies, MinRequiredEnemyEnc, MaxRequiredEnemyEnc, RequiredPet, PetLevel);
