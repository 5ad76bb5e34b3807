using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>Reminds the hero in a dungeon of the task and of the challenges. Nothing can be claimed here.</summary>
public sealed partial class QuestGoalsPopup : Popup
{
    // The HUD's button has sounds of its own.
    protected override string? OpenSound => null;

    protected override string? CloseSound => null;

    /// <summary>Ends at once when the hero isn't on a quest.</summary>
    public Task OpenAsync(CharacterData characterData, string? taskSprite, string? taskProgress, CancellationToken ct)
    {
        characterData.MarkTutorialStepSeen(TutorialInstructionStep.QuestGoal);
        if (characterData.CurrentDungeonQuest is not { } quest)
            return Task.CompletedTask;

        (_window.Title, _task.Text, _task.Progress.Text) = (quest.Info.QuestTitle, quest.Info.MissionText, taskProgress ?? "");
        _task.Icon.Show(taskSprite);
        _task.IsDone = characterData.CurrentDungeonStats.TaskCompleted;
        ShowChallenges(characterData.ChallengesInOrder());
        return Show(open => Frame.WhenAny(open, _window.Close.NextClick, Backdrop.Shade.NextPress), ct);
    }

    void ShowChallenges(ProgressChallengeTracker[] challenges)
    {
        _challenges.IsActive = challenges.Length > 0;
        foreach ((int place, ProgressChallengeItem row) in _challengeRows.Index())
        {
            row.Object.IsActive = place < challenges.Length;
            if (row.Object.IsActive)
                row.Configure(challenges[place], false);
        }
    }
}
