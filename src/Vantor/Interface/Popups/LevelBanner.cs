using Vantor.GameData;

namespace Vantor.Interface.Popups;

// PENDING(quests)
public sealed class LevelBanner : Component
{
    public static readonly Template<LevelBanner> Template = new("Level banner", _ => { });

    public void SetupStartBanner(QuestRecord record, string? missionIcon, string? missionText) { }
}
