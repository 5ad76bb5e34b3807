namespace Vantor.Tessary;

/// <summary>The keys that every event carries, spelt as they are sent.</summary>
public enum AnalyticsSharedPropertyName
{
    shared_CoinBalance, shared_TrophyCount, shared_FirstVersion, shared_SessionNumber, shared_ActiveQuestCount, shared_PlayerXpLevel,
    shared_TotalIngameTime,
}
