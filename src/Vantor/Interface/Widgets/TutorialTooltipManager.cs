using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Interface.Widgets;

/// <summary>Points at what a new player should do next. Of all hints that are due, it shows the one whose element appeared last.</summary>
public sealed class TutorialTooltipManager : Component
{
    readonly List<(TutorialHint Hint, InstructionTarget Target)> _targets = [];
    CharacterData? _hero;
    bool _hideAll, _progressChallengeUpdatedInQuest;

    /// <summary>Null in a scene without a tutorial.</summary>
    public static TutorialTooltipManager? Instance => Game.Current.World.Find<TutorialTooltipManager>() is { _hero: not null } found ? found : null;

    public static void HideAll() => Instance?.SetHideAll(true);

    public static void Show() => Instance?.SetHideAll(false);

    public void Setup(CharacterData characterData)
    {
        _hero = characterData;
        _hero.OnProgressTrackerUpdated += NoteChallenge;
        foreach (InstructionTarget target in Game.World.FindAll<InstructionTarget>())
            RegisterTarget(target);
    }

    /// <summary>A target serves the earliest open step that needs it, and no later one for as long as it lives.</summary>
    public void RegisterTarget(InstructionTarget target)
    {
        if (!target.IsRegistered && TutorialHint.NextFor(target.Id, _hero!) is { } hint)
            _targets.Add((hint, target));
        target.IsRegistered = true;
    }

    public void SetHideAll(bool hideAll)
    {
        _hideAll = hideAll;
        UpdateTooltips();
    }

    protected override void OnUpdate() => UpdateTooltips();

    protected override void OnDestroy() => _hero?.OnProgressTrackerUpdated -= NoteChallenge;

    void NoteChallenge(ProgressChallengeTracker tracker) =>
        _progressChallengeUpdatedInQuest |= !string.IsNullOrEmpty(_hero!.CurrentDungeonStats.QuestId);

    void UpdateTooltips()
    {
        bool mayShow = !_hideAll;
        for (int i = _targets.Count - 1; i >= 0; i--)
        {
            (TutorialHint hint, InstructionTarget target) = _targets[i];
            if (target.IsDestroyed || _hero!.IsTutorialStepCompleted(hint.Step))
            {
                target.Tooltip.OrNull?.Dismiss();
                _targets.RemoveAt(i);
                continue;
            }

            bool shows = mayShow && hint.IsDue(_hero, _progressChallengeUpdatedInQuest) && target.CanBePointedAt;
            if (shows)
                target.Tooltip ??= InstructionTooltip.CreateTutorialTooltip((Element)target.Object, hint.TextId, target.Direction);
            target.Tooltip?.SetVisible(shows);
            mayShow &= !shows;
        }
    }
}
