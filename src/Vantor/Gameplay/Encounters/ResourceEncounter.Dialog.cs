/*
 * Asks the player in the skill popup whether to use the resource, and lets the hero analyse it
 * first. AskAsync loops until the answer is yes or no. An analysis is stored in
 * _toxicologySuccess, which AnalysisRows turns into the next row and ResolveAsync reads after a
 * refusal.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Quests;
using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>The question before a resource is used, and the one chance to analyse it.</summary>
partial class ResourceEncounter
{
    /// <summary>Null until the hero has tried; the outcome stays for later visits.</summary>
    bool? _toxicologySuccess;

    /// <summary>Returns whether the player wants to use it.</summary>
    Task<bool> AskAsync(CharacterData hero, CancellationToken token) => Prefabs.Instance.SkillCheckPopup.ShowAsync(async dialog =>
    {
        StoryRecord story = StoryRecord.FromCSV(Story);
        dialog.Configure(story);
        // True on the first pass only, and only for a hero with no such check behind him; the
        // dialog shown again after an analysis gets false.
        for (bool types = hero.ToxicologySkillChecksDoneCount == 0; ; types = false)
        {
            (SkillCheckPopup.Result result, _) = await dialog.OnResultAsync(true, hero, AnalysisRows(story, hero), types, token);
            if (result is SkillCheckPopup.Result.Positive or SkillCheckPopup.Result.Negative)
                return result == SkillCheckPopup.Result.Positive;
            _toxicologySuccess = result == SkillCheckPopup.Result.SkillSuccess;
            hero.TrackProgress(ProgressEvent.Analyze, _toxicologySuccess.Value);
        }
    });

    SkillCheckEntry.Config[] AnalysisRows(StoryRecord story, CharacterData hero)
    {
        if (story.ToxicologyDifficulty is not { } usual)
            return [];
        // A failed try is still a try: false is not null, so the row becomes a result and gives no
        // second chance.
        bool isUntried = _toxicologySuccess is null;
        var type = isUntried ? SkillCheckEntry.Config.ButtonType.Toxicology : SkillCheckEntry.Config.ButtonType.ToxicologyResult;
        int difficulty = _spec.SkillCheckDifficultyOverride >= 1 ? _spec.SkillCheckDifficultyOverride : usual;
        return
        [
            new(type, difficulty, hero.ToxicologySkill, isUntried)
            {
                HealthAmount = Health,
                ManaAmount = Mana,
                IsResultUnknown = _toxicologySuccess == false,
            },
        ];
    }
}
