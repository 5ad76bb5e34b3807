namespace Vantor.GameData;

/// <summary>The texts and pictures of a quest.</summary>
public sealed class QuestInfo
{
    public string QuestTitle { get; init; } = "";
    public string QuestPopupText { get; init; } = "";

    /// <summary>The task in a few words.</summary>
    public string MissionText { get; init; } = "";

    /// <summary>What is left to do in town once the task is done.</summary>
    public string MissionText2 { get; init; } = "";

    public string IllustrationSpriteName { get; init; } = "";

    /// <summary>The illustration that stands in front of the quest's picture.</summary>
    public string ForegroundPrefabName { get; init; } = "";
}
