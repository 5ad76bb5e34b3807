/*
 * Turns sessions, tutorial steps, quests, challenges, encounters and UI actions into named events.
 * Each method fills a fresh EventProperties and passes it to SendEvent, which adds the hero's
 * shared properties to the same object before sending. A key used here must differ from the shared
 * ones, because the dictionary behind EventProperties throws on a duplicate, and that happens
 * outside SendEvent's try block.
 */
using Vantor.App;
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Quests;
using static Vantor.Tessary.AnalyticsPropertyName;

namespace Vantor.Tessary;

// Sessions, the tutorial, quests and challenges.
partial class AnalyticsSender
{
    public void TrackNewSession() => SendEvent(AnalyticsEventName.SessionStart, new()
    {
        { buildNumber, Main.Platform?.Identification.CurrentInstall.GameBuildNumber ?? Missing },
    });

    /// <summary>
    /// The step goes out both by name and by number, so renaming or reordering the enum changes
    /// what is reported.
    /// </summary>
    public void TrackNewPlayerFunnelStep(NewPlayerFunnelStep step, string? details) =>
        SendEvent(
            AnalyticsEventName.TutorialFunnelSteps, new() { { stepName, step }, { stepNumber, (int)step }, { additionalData, details ?? Missing } });

    public void TrackNewPlayerFunnelComplete()
    {
        // The empty list still leaves with the shared properties, since SendEvent adds them.
        SendEvent(AnalyticsEventName.TutorialFunnelComplete, []);
        // The Try variant logs a missing attribution service instead of throwing into the caller.
        TrySendAdjustEvent(AdjustEvent.NewPlayerFunnelStep1);
    }

    public void TrackQuestStart(QuestRecord record, int questTrophyCount) => SendEvent(AnalyticsEventName.QuestStart, new()
    {
        { questType, GetQuestTypeString(record) },
        { questId, record.Name },
        { questTask, GetQuestTaskString(record) },
        { questTrophies, questTrophyCount },
    });

    public void TrackQuestEnd(QuestRecord record, bool success, int failCount, int questTrophyCount) => SendEvent(AnalyticsEventName.QuestEnd, new()
    {
        { questType, GetQuestTypeString(record) },
        { questId, record.Name },
        { questResult, success ? "Completed" : "Failed" },
        { questFailCount, failCount },
        { questTask, GetQuestTaskString(record) },
        { questTrophies, questTrophyCount },
    });

    /// <summary>
    /// A tracker with an enemy type is reported by that type; with null or empty, the challenge
    /// itself is the value.
    /// </summary>
    public void TrackProgressChallenge(bool isEnd, ProgressChallengeTracker tracker) =>
        SendEvent(isEnd ? AnalyticsEventName.ProgressChallengeEnd : AnalyticsEventName.ProgressChallengeStart, new()
        {
            { progressChallenge, string.IsNullOrEmpty(tracker.EnemyType) ? $"{tracker.Challenge}" : tracker.EnemyType },
            { progressChallengeCount, tracker.Amount },
        });

    /// <summary>Something that the hero has used in the town.</summary>
    public void TrackEncounterResult(string name) => SendEvent(AnalyticsEventName.EncounterTriggered, new() { { encounterName, name } });

    public void TrackUiInteraction(string screen, string deed) =>
        SendEvent(AnalyticsEventName.UiInteraction, new() { { scene, screen }, { action, deed } });
}
