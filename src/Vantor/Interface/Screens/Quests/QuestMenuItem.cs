/*
 * Turns a quest and its state into the look of a card. Configure derives whether the quest is done
 * or locked, and passes this on to the helpers for colours, words and pictures. Since the log
 * reuses its cards for other quests, every helper sets its values for both outcomes instead of
 * relying on what was there before. NextChoice is what the log waits for.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Quests;

/// <summary>A quest in the log: one to look at, or one to hand in. A click anywhere on it is a click on its button.</summary>
public sealed partial class QuestMenuItem : Card
{
    public QuestDisplayState State { get; private set; }

    /// <summary>Whether it pulses.</summary>
    public bool IsHighlighted => _glow.IsActive;

    /// <summary>
    /// progressState matters for special quests alone, where it decides whether the place is shown;
    /// null counts as not under way.
    /// </summary>
    public void Configure(
        (QuestDisplayState State, QuestRecord Record) quest, QuestDifficultyLevelRecord difficultyData, QuestRewards rewards, bool highlight,
        QuestProgress? progressState)
    {
        (State, QuestRecord record) = quest;
        bool isDone = State is QuestDisplayState.ReadyToComplete;
        // The pattern's "or" binds tighter than &&: a story or side quest is locked when its state
        // is New or Locked. Special quests are never locked here.
        bool isLocked = record is StoryQuestRecord or SideQuestRecord && State is QuestDisplayState.New or QuestDisplayState.Locked;

        (Name, IsSelected, IsInteractable) = (record.Name, isDone, !isLocked);
        (Colour, _gradient.Colour) = ColoursOf(isDone, isSpecial: record is SpecialQuestRecord);
        ShowWords(record, isDone, isLocked);
        // Special quests show their place just while the task is open. Finished or without
        // progress, they show the giver without it.
        ShowPictures(record, showsPlace: record is not SpecialQuestRecord || progressState is { taskCompleted: false });
        SetHighlightAnimation(highlight);
        DisplayDifficultyAndRewards(difficultyData, rewards);
    }

    public void SetHighlightAnimation(bool isEnabled) => _glow.IsActive = isEnabled;

    public void DisplayDifficultyAndRewards(QuestDifficultyLevelRecord difficultyData, QuestRewards rewards)
    {
        _rewards.Show(rewards.Coins, rewards.Xp, rewards.WinTrophies);
        _difficulty.Show(difficultyData);
    }

    /// <summary>
    /// Ends with whichever click comes first, on the card or on its button, so callers needn't tell
    /// them apart.
    /// </summary>
    public Task NextChoice(CancellationToken token) => Frame.WhenAny(token, NextClick, Button.NextClick);

    /// <summary>The tint of the card, and the light in its middle. What can be claimed on the spot is warmer than what a giver pays.</summary>
    static (Colour Background, Colour Gradient) ColoursOf(bool isDone, bool isSpecial) => (isDone, isSpecial) switch
    {
        (true, false) => (Colour.White.Mix(Theme.Gold, 0.3f), Theme.Gold.WithAlpha(0.15f)),
        (true, true) => (Colour.White, Theme.Gold.WithAlpha(0.15f)),
        (false, true) => (Colour.White, Theme.Story.WithAlpha(0.6f)),
        (false, false) => (Colour.White, Colour.Clear),
    };

    void ShowWords(QuestRecord quest, bool isDone, bool isLocked)
    {
        QuestTweakable looks = QuestTweakable.Instance;
        // A finished special quest must still be taken to its giver, hence "Hand in" where other
        // finished quests say "Claim".
        bool isAwaited = isDone && quest is SpecialQuestRecord;
        (_title.Text, _mission.Text, _kind.Colour) = (quest.Info.QuestTitle, quest.Info.MissionText, looks.GetBannerColorForQuest(quest));
        // Locked wins over done, and done over the task's own icon.
        _mission.Icon.Show(isLocked ? "lock" : isDone ? looks.QuestClaimableIcon : looks.GetTaskIconForQuest(quest, allowSpecificItemImages: false));
        Button.Name = Button.Text = isLocked ? "Locked" : isAwaited ? "Hand in" : isDone ? "Claim" : "Look";
        Button.Tone = isDone ? Tone.Gold : Tone.Violet;
    }

    void ShowPictures(QuestRecord quest, bool showsPlace)
    {
        _place.Image = quest.GetIllustration();
        // A quest without an illustration hides the picture rather than showing an empty one.
        _place.IsActive = showsPlace && _place.Image is not null;
        _giver.Show(quest is SpecialQuestRecord ? Sprites.Illustration(quest.Info.ForegroundPrefabName) : null);
        _goal.Show(quest.GetCustomOrRequiredItemSprite());
        // Reads _giver.IsActive, so it has to follow _giver.Show. Beside a giver the goal is 76
        // wide in the lower right corner; alone it is 108 and centred.
        _goal.Width = _goal.Height = _giver.IsActive ? 76 : 108;
        _goal.Anchor = _giver.IsActive ? Anchor.BottomRight : Anchor.Centre;
    }
}
