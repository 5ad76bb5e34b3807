using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Dungeon;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>Somebody with a quest: offers it, reminds of it and pays for it. What is said depends on the hero's quest log alone.</summary>
public sealed class QuestEncounter : Component, IEncounter
{
    public enum Result
    {
        Observed,
        Accepted,
        Finished,
    }

    public string QuestId { get; set; } = "";

    /// <summary>The pages of the offer; the first also has the words of the bubble.</summary>
    public IReadOnlyList<string> QuestStartStory { get; set; } = [];

    public string QuestProgressStory { get; set; } = "";

    public string CompleteQuestStory { get; set; } = "";

    /// <summary>The character's body. The quest log brings the hero to its front.</summary>
    public SceneObject? NpcCharacterNode { get; set; }

    public StoryBubble? Bubble { get; set; }

    /// <summary>Hears the trigger "Talked" when the character has nothing new to say.</summary>
    public Animator? CharacterAnimator { get; set; }

    /// <summary>Whether the hero is moved out of range when the quest is finished.</summary>
    public bool ForceEscapeOnResolution { get; set; }

    /// <summary>A quest giver with a figure, such as "person_bram", and a bubble.</summary>
    public static Template<QuestEncounter> TemplateFor(string model) => new(model, giver =>
    {
        var speaker = Speaker.AddTo(giver.Object, model);
        (giver.NpcCharacterNode, giver.Bubble, giver.CharacterAnimator) = (speaker.Figure, speaker.Bubble, speaker.Animator);
    });

    public QuestProgress? ProgressOf(CharacterData hero)
    {
        // Asked in every frame while the action button is shown, so it makes no garbage.
        for (int i = 0; i < hero.ActiveQuests.Count; i++)
        {
            if (hero.ActiveQuests[i].id == QuestId)
                return hero.ActiveQuests[i];
        }
        return null;
    }

    public void SetCharacterIdle() => CharacterAnimator?.Trigger("Talked");

    /// <param name="onFinished">Called when the rewards have been given, before they are shown.</param>
    public async Task<(Result Result, EncounterStatusMessage? Message)> ResolveAsync(CharacterData hero, Action? onFinished, CancellationToken token)
    {
        switch (ProgressOf(hero))
        {
            case null:
                return await OfferAsync(hero, token) ? (Result.Accepted, new("Quest Accepted!", Colour.White)) : (Result.Observed, null);
            case { taskCompleted: true } progress:
                await FinishAsync(hero, progress, onFinished, token);
                return (Result.Finished, null);
            default:
                await StoryEncounter.TellAsync(QuestProgressStory, token);
                return (Result.Observed, null);
        }
    }

    protected override void OnStart()
    {
        if (QuestStartStory is [string firstPage, ..])
            Bubble?.Configure(StoryRecord.FromCSV(firstPage).BubbleText);
    }

    async Task<bool> OfferAsync(CharacterData hero, CancellationToken token)
    {
        foreach (string page in QuestStartStory)
        {
            if (await StoryEncounter.TellAsync(page, token) == StoryEncounter.Result.Negative)
                return false;
        }
        hero.AddQuestToLog(QuestCollection.GetQuest<QuestRecord>(QuestId), true);
        PlayerState.SaveState();
        VantorAudio.HandleAudioEvent("quest_taken");
        FallSilent();
        return true;
    }

    async Task FinishAsync(CharacterData hero, QuestProgress progress, Action? onFinished, CancellationToken token)
    {
        await StoryEncounter.TellAsync(CompleteQuestStory, token);
        QuestRecord quest = QuestCollection.GetQuest<QuestRecord>(QuestId);
        QuestDifficultyLevelRecord difficulty = hero.GetDifficultyDataForQuest(progress);
        QuestRewards rewards = hero.FinishQuest(quest);
        onFinished?.Invoke();
        await Prefabs.Instance.QuestCompletePopup.ShowAsync(popup => popup.OpenAsync(quest, difficulty, rewards, token));
        FallSilent();
    }

    void FallSilent()
    {
        Bubble?.Object.IsActive = false;
        SetCharacterIdle();
    }
}
