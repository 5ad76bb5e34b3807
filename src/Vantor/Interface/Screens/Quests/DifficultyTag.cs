using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>How hard a quest is, in a word and a colour.</summary>
public sealed class DifficultyTag : Row
{
    readonly Tag _tag = new("", Theme.Parchment);

    public DifficultyTag() => Children.Add(_tag);

    public void Show(QuestDifficultyLevelRecord difficulty) =>
        (_tag.Text, _tag.Colour) = (difficulty.DifficultyDisplayText, QuestTweakable.Instance.GetColorForDifficulty(difficulty.Difficulty));
}
