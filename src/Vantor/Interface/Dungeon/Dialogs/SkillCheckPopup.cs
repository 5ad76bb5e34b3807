/*
 * Runs the whole exchange over a story: tells it, offers skills, rolls the chosen one and reports
 * how it ended. Configure must set the texts before OnResultAsync shows them. OnResultAsync then
 * goes through ShowStory, typing and Offer, and waits for one click; a click on a skill leads to
 * RollAsync and the reels in _wheel, a click on an answer closes the dialog. _isOpen carries over
 * from one call to the next and tells ShowStory whether the dialog is still up.
 */
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Kit;
using static Vantor.GameData.NewPlayerScriptedSkillCheckRecord;
using static Vantor.Interface.Dungeon.Dialogs.SkillCheckEntry;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>The dialog of gates, chests and fountains: a story, and up to two skills to try. The reels take its place while one is rolled.</summary>
public sealed class SkillCheckPopup : StoryDialog
{
    const float PauseAfterTyping = 0.15f;

    readonly SkillCheckEntry[] _entries = [new(Key.Digit1), new(Key.Digit2)];
    readonly SkillCheckRoll _wheel = new();
    /// <summary>
    /// Stays true after a roll that returns to the story, so that the next ShowStory brings back
    /// the window and does not open the dialog again.
    /// </summary>
    bool _isOpen;

    public static readonly Template<SkillCheckPopup, Backdrop> Template = new("SkillCheckPopup", (popup, backdrop) =>
    {
        popup.Furnish(backdrop, popup._entries);
        (popup.Window.Choices.Spacing, popup.Window.Words.Style) = (12, Style.Speech.At(32));
        backdrop.Children.Add(popup._wheel);
    });

    public enum Result { Positive, Negative, SkillSuccess, SkillFailure }

    /// <summary>
    /// Each bound belongs to the harder band: 19 is Very Easy, 20 is Easy, and 80 or more is Very
    /// Hard.
    /// </summary>
    public static (string Text, Colour Color) GetDifficultyTextAndColor(int difficulty) => difficulty switch
    {
        < 20 => ("Very Easy", SkillCheckTweakable.Instance.VeryEasyColor),
        < 40 => ("Easy", SkillCheckTweakable.Instance.EasyColor),
        < 60 => ("Medium", SkillCheckTweakable.Instance.MediumColor),
        < 80 => ("Hard", SkillCheckTweakable.Instance.HardColor),
        _ => ("Very Hard", SkillCheckTweakable.Instance.VeryHardColor),
    };

    public void Configure(StoryRecord story)
    {
        Tell(story);
        Window.Illustration.Scene = SceneOf(story);
    }

    /// <summary>Asks once, and may be called again. After a roll it also returns the skill that was tried.</summary>
    public async Task<(Result Result, Config? Entry)> OnResultAsync(
        bool isPositiveButtonInteractable, CharacterData characterData, Config[] skillChecks, bool enableTypewriter, CancellationToken ct)
    {
        // Checks beyond the two cards are dropped.
        Config[] checks = [.. skillChecks.Take(_entries.Length)];
        ShowStory();
        // TypeAsync returns true when the player cut the words short, and then the pause is
        // skipped as well.
        if (enableTypewriter && !await TypeAsync(ct))
            await Frame.Delay(PauseAfterTyping, ct);
        Offer(checks, isPositiveButtonInteractable);

        // The order of the clicks gives the index: 0 is no, 1 and 2 are the cards, 3 is yes. A
        // card without a check is inactive since ShowStory, so choice - 1 stays within checks.
        int choice = await Frame.WhenAny(ct, Negative.NextClick, _entries[0].NextClick, _entries[1].NextClick, Positive.NextClick);
        if (choice is 1 or 2)
        {
            Config check = checks[choice - 1];
            return (await RollAsync(check, characterData, ct) ? Result.SkillSuccess : Result.SkillFailure, check);
        }
        await CloseAsync(ct);
        return (choice == 0 ? Result.Negative : Result.Positive, null);
    }

    /// <summary>What drinking is known to cost; null when it is harmless or nobody knows.</summary>
    static string? WarningOf(Config[] checks)
    {
        Config[] findings = Array.FindAll(checks, check => check.Type is Config.ButtonType.ToxicologyResult);
        // With no loss among the findings this is 0; a HealthAmount of -15 becomes 15.
        int health = -findings.Select(finding => finding.HealthAmount).LastOrDefault(amount => amount < 0);
        int mana = -findings.Select(finding => finding.ManaAmount).LastOrDefault(amount => amount < 0);
        // A loss in either means that there is a finding, so findings[^1] exists when it is read.
        if ((health, mana) is (0, 0) || findings[^1].IsResultUnknown)
            return null;
        // Names the larger loss alone; a tie goes to health.
        return mana > health ? $"and lose {mana} mana" : $"and lose {health} health";
    }

    /// <summary>Counts the check in the hero's life, and returns its outcome if it is one of the first, which are scripted.</summary>
    static bool? CountCheck(Config.ButtonType skill, CharacterData hero) => skill switch
    {
        Config.ButtonType.LockPick => GetScriptedSkillCheckResult<NewPlayerScriptedLockPickCheckRecord>(++hero.LockPickSkillChecksDoneCount),
        Config.ButtonType.ForceDoor => GetScriptedSkillCheckResult<NewPlayerScriptedForceDoorCheckRecord>(++hero.ForceDoorSkillChecksDoneCount),
        Config.ButtonType.Toxicology => GetScriptedSkillCheckResult<NewPlayerScriptedToxicologyCheckRecord>(++hero.ToxicologySkillChecksDoneCount),
        Config.ButtonType.ToxicologyResult => null,
    };

    void ShowStory()
    {
        (Window.IsActive, _wheel.IsActive) = (true, false);
        Array.ForEach(_entries, entry => entry.IsActive = false);
        if (_isOpen)
            Window.PopIn().Drop();
        else
            Appear();
        _isOpen = true;
    }

    void Offer(Config[] checks, bool canAgree)
    {
        for (int i = 0; i < checks.Length; i++)
        {
            _entries[i].Configure(checks[i]);
            _entries[i].IsActive = true;
            _entries[i].PopIn(turn: i).Drop();
        }
        // A loss of 15 health turns the yes button red, prices it "and lose 15 health" and makes
        // it usable even if canAgree is false.
        string? warning = WarningOf(checks);
        (Positive.Tone, Positive.Price) = warning is null ? (Tone.Gold, "") : (Tone.Red, warning);
        bool isRisky = warning is not null || Array.Exists(checks, check => check.IsResultUnknown);
        Positive.Repeats = isRisky ? Repeats.Barred : Repeats.Ignored;
        (Positive.IsActive, Positive.IsInteractable) = (Positive.Text != "", canAgree || warning is not null);
        ShowAnswers(turn: checks.Length);
    }

    async Task<bool> RollAsync(Config check, CharacterData hero, CancellationToken token)
    {
        if (check.Type is Config.ButtonType.Toxicology)
            hero.MarkTutorialStepSeen(TutorialInstructionStep.Fountain);
        Window.IsActive = false;
        // Counts before the roll, so a check that is cancelled midway counts too. A null outcome
        // leaves the result to chance.
        bool? scripted = CountCheck(check.Type, hero);
        (bool success, int tokensUsed) = await _wheel.OnResultAsync(check.Difficulty, check.Bonus, hero, scripted, check.Type.ToString(), token);
        hero.CurrentDungeonStats.SkillRerollTokensUsed += tokensUsed;

        // The shade stays where the story comes back at once; it lifts where there is something to watch at the gate.
        if (check.Type is Config.ButtonType.Toxicology || (check.Type is Config.ButtonType.LockPick && !success))
            await _wheel.PopOut(token);
        else
            await CloseAsync(token);
        return success;
    }

    Task CloseAsync(CancellationToken token)
    {
        _isOpen = false;
        return Disappear(token);
    }
}
