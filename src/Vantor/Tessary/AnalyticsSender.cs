using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Quests;

namespace Vantor.Tessary;

// PENDING(data)
public sealed class AnalyticsSender
{
    public AnalyticsSender(CharacterData characterData) { }

    public void TrackCoinBalanceChange(int delta, string reason) { }
    public void TrackTrophyCountChanged(int delta, string reason) { }
    public void TrackXpAmountChanged(int delta, string reason) { }
    public void TrackMasteryPointsChanged(string type, int delta, string reason) { }
    public void TrackReviveTokensChanged(int delta, string reason, int totalAmount) { }
    public void TrackQuestSpeedupTokensChanged(int delta, string reason, int totalAmount) { }
    public void TrackShopRefreshTokensChanged(int delta, string reason, int totalAmount) { }
    public void TrackDungeonEscapeTokensChanged(int delta, string reason, int totalAmount) { }
    public void TrackSkillRerollTokensChanged(int delta, string reason, int totalAmount) { }
    public void TrackNewPlayerFunnelStep(NewPlayerFunnelStep step, string? additionalData) { }
    public void TrackNewPlayerFunnelComplete() { }
    public void TrackUiInteraction(string scene, string action) { }
    public void TrackQuestStart(QuestRecord record, int questTrophyCount) { }
    public void TrackQuestEnd(QuestRecord record, bool success, int failCount, int questTrophyCount) { }
    public void TrackDungeonStart(QuestRecord record, float timeSpentInCity, bool applicationWasPausedInCity, int randomSeed, CharacterData character, int questTrophies, int attemptCount) { }
    public void TrackDungeonFinished(bool success, string result, DungeonAttemptStats stats, QuestRecord? quest, int levelsPlayed, float timeInScene, bool gameWasPausedDuringScene, int randomSeed, CharacterData character, int attempts) { }
    public void TrackNewSession() { }
    public void TrackPetInteraction(CharacterData character, string action, string petName, int petLevel, Dictionary<string, string>? additionalProperties) { }
    public void TrackProgressChallenge(bool finished, ProgressChallengeTracker tracker) { }
}
