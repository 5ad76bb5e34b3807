using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>What a quest is about, as a cut-out for the corner of another picture.</summary>
static class QuestGoalIcon
{
    /// <summary>Begins the names of pictures that fill a rectangle. The task's icon stands in for them.</summary>
    const string ScenePrefix = "scene_";

    public static string? GetGoalIcon(this QuestRecord quest) => quest.Info.IllustrationSpriteName.StartsWith(ScenePrefix, StringComparison.Ordinal)
        ? QuestTweakable.Instance.GetTaskIconForQuest(quest, allowSpecificItemImages: true)
        : quest.GetCustomOrRequiredItemSprite();
}
