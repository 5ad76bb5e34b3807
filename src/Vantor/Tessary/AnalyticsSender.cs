using CorvaneCore.Logging;
using Tessary.Platform.Analytics;
using Tessary.Platform.Attribution;
using Vantor.App;
using Vantor.GameData;
using Vantor.Hero;
using static Vantor.Tessary.AnalyticsSharedPropertyName;

namespace Vantor.Tessary;

/// <summary>Reports what happens to one hero as named events. The game goes on in the same way whether or not anybody hears them.</summary>
public sealed partial class AnalyticsSender(CharacterData characterData)
{
    const string Missing = "Null";

    static readonly ILogger Logger = LogManager.GetLogger<AnalyticsSender>();

    /// <summary>Adds the hero's present state to the properties, and sends them. A failure to send is only a warning.</summary>
    public void SendEvent(AnalyticsEventName evt, EventProperties properties, bool oneTime = false)
    {
        AddSharedProperties(properties);
        try
        {
            IAnalytics analytics = Main.Platform?.Analytics ?? throw new InvalidOperationException("There is no analytics service.");
            analytics.SendEvent(evt.ToString(), properties.Texts, oneTime);
        }
        catch (Exception error)
        {
            Logger.LogWarning($"Failed to send analytics event {evt}: {error}");
        }
    }

    /// <summary>Throws when there is no attribution service.</summary>
    public static void SendAdjustEvent(AdjustEvent evt)
    {
        string token = evt switch
        {
            AdjustEvent.NewPlayerFunnelStep1 => BuildSettings.FunnelStep1Token,
            AdjustEvent.NewPlayerFunnelStep2 => BuildSettings.FunnelStep2Token,
            AdjustEvent.NewPlayerFunnelStep3 => BuildSettings.FunnelStep3Token,
            _ => throw new NotImplementedException("Tried to send unsupported Adjust event!"),
        };
        IAdjust adjust = Main.Platform?.Adjust ?? throw new InvalidOperationException("There is no attribution service.");
        adjust.LogEvent(token);
    }

    /// <summary>The callers are in the middle of changing the hero: a failure here would cost him a run's result.</summary>
    static void TrySendAdjustEvent(AdjustEvent evt)
    {
        try
        {
            SendAdjustEvent(evt);
        }
        catch (Exception error)
        {
            Logger.LogWarning($"Failed to send analytics event {evt}: {error}");
        }
    }

    void AddSharedProperties(EventProperties properties) => properties.Add(new EventProperties
    {
        { shared_CoinBalance, characterData.Coins },
        { shared_TrophyCount, characterData.Trophies },
        { shared_SessionNumber, characterData.SessionCount },
        { shared_ActiveQuestCount, characterData.ActiveQuests.Count },
        { shared_PlayerXpLevel, characterData.XpLevel },
        { shared_TotalIngameTime, characterData.TimeSpentInGameMillis / 1000 },
        { shared_FirstVersion, Main.Platform?.Identification.FirstInstall.GameVersion },
    });
}
