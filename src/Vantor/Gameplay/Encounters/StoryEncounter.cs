using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Encounters.Specs;
using Vantor.Hero;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>A character, sign or obstacle with something to say. It lets the hero pass, asks him, or wants something first.</summary>
public sealed class StoryEncounter : Component, IEncounter
{
    public enum Result
    {
        Positive,
        Negative,
    }

    /// <summary>Of its story.</summary>
    public string Name { get; private set; } = "";

    /// <summary>A second story, for a player who says no to the first.</summary>
    public string StoryNameOnNegativeResult { get; set; } = "";

    public StoryBubble? Bubble { get; private set; }

    /// <summary>Hears the trigger "Talked" when the story is told.</summary>
    public Animator? CharacterAnimator { get; set; }

    StoryRecord Story => field ??= StoryRecord.FromCSV(Name);

    /// <summary>A teller with a figure, such as "person_wick" or "sign_post", and a bubble.</summary>
    public static Template<StoryEncounter> TemplateFor(string model) => new(model, teller =>
    {
        var speaker = Speaker.AddTo(teller.Object, model);
        (teller.Bubble, teller.CharacterAnimator) = (speaker.Bubble, speaker.Animator);
    });

    /// <summary>Shows one story and returns the player's answer. An audio event of the story's name goes with it.</summary>
    public static Task<Result> TellAsync(string storyName, CancellationToken token)
    {
        if (AudioEventMapping.All.ContainsKey(storyName))
            VantorAudio.HandleAudioEvent(storyName);
        return Prefabs.Instance.StoryPopup.ShowAsync(dialog => dialog.OnResultAsync(StoryRecord.FromCSV(storyName), token));
    }

    /// <param name="bubble">Null keeps the template's own, if it has one.</param>
    public void FromSpec(StoryEncounterSpec spec, StoryBubble? bubble = null) => (Name, Bubble) = (spec.Name, bubble ?? Bubble);

    /// <summary>A positive result lets the hero go on to what follows in the container.</summary>
    public async Task<Result> ResolveAsync(
        IReadOnlyDictionary<string, int> collectedItems, int activeMonsterCount, CharacterData hero, CancellationToken token)
    {
        if (HasNothingToSay(collectedItems, activeMonsterCount, hero))
            return Result.Positive;
        Result answer = await TellAsync(Name, token);
        Result result = ResultOf(answer);
        if (answer == Result.Positive)
        {
            hero.MarkStoryCompleted(Name);
            PlayerState.SaveState();
            Bubble?.Object.IsActive = false;
            CharacterAnimator?.Trigger("Talked");
        }
        else if (StoryNameOnNegativeResult != "")
        {
            await TellAsync(StoryNameOnNegativeResult, token);
        }
        return result;
    }

    protected override void OnStart()
    {
        // Read even without a bubble: a wrong name shows when the level starts, not when the hero gets here.
        StoryRecord story = Story;
        Bubble?.Configure(story.BubbleText);
    }

    bool HasNothingToSay(IReadOnlyDictionary<string, int> collectedItems, int activeMonsterCount, CharacterData hero) =>
        (Story.IsOneTimeStory == true && hero.HasCompletedStory(Name)) || Story.Type switch
        {
            StoryType.ItemCheck => Story.RequiredAmount is not { } amount || collectedItems.GetValueOrDefault(Story.RequiredItem) >= amount,
            StoryType.EnemyCheck => activeMonsterCount == 0,
            StoryType.PetCheck => hero.CurrentDungeonStats.TaskCompleted,
            _ => false,
        };

    Result ResultOf(Result answer) => Story.Type switch
    {
        StoryType.Choice => answer,
        StoryType.Positive => Result.Positive,
        StoryType.Negative or StoryType.ItemCheck or StoryType.EnemyCheck or StoryType.PetCheck => Result.Negative,
        _ => throw new NotImplementedException($"The story '{Name}' is of the type {Story.Type}, which can't be an encounter."),
    };
}
