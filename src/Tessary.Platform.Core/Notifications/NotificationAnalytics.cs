/*
 * Turns what happens to notifications, channels and the permission into analytics events, each a
 * name under one prefix with an ordered set of text parameters. The reports of a scheduled,
 * delivered or opened notification share About for their parameters, and every event leaves
 * through SendEvent. Times come from the game's clock, and the permission report also reads a
 * preference that NotificationCenter writes.
 */
using System.Globalization;
using Tessary.Platform.Analytics;
using Parameters = System.Collections.Generic.OrderedDictionary<string, string?>;

namespace Tessary.Platform.Notifications;

/// <summary>Reports what becomes of notifications as analytics events.</summary>
sealed class NotificationAnalytics(IAnalytics analytics)
{
    public const string DontAskAgainPlayerPrefsKey = "Tessary.Platform.Notifications.DontAskAgain";

    const string Prefix = "notifications";
    const string ChannelStatusEvent = "ChannelStatus";
    const string PermissionStatusEvent = "PermissionStatus";
    const string NotificationOpenedEvent = "NotificationOpened";
    const string NotificationCanceledEvent = "NotificationCanceled";
    const string NotificationDeliveredEvent = "NotificationDelivered";
    const string NotificationScheduledEvent = "NotificationScheduled";

    readonly Game _game = Game.Current;

    /// <summary>
    /// The prefix is added here, so callers pass the bare name: "ChannelStatus" goes out as
    /// "notifications:ChannelStatus".
    /// </summary>
    public void SendEvent(string eventId, Parameters parameters) => analytics.SendEvent($"{Prefix}:{eventId}", parameters);

    public void ChannelStatus(IEnumerable<NotificationChannel> channels)
    {
        Parameters parameters = [];
        // Setting by key lets a repeated channel id overwrite the earlier value, where adding
        // would throw.
        foreach (NotificationChannel channel in channels)
            parameters[channel.Id] = channel.Enabled.ToString();
        SendEvent(ChannelStatusEvent, parameters);
    }

    public void PermissionStatus(AuthorizationStatus status)
    {
        // The stored answer counts only while permission is missing: a 1 left in the preferences
        // is reported as False once the status is Authorized.
        bool dontAskAgain = status != AuthorizationStatus.Authorized && _game.Preferences.Number(DontAskAgainPlayerPrefsKey) != 0;
        string name = status == AuthorizationStatus.NotDetermined ? "unknown" : status.ToString().ToLowerInvariant();
        SendEvent(PermissionStatusEvent, new() { ["status"] = name, ["dont_ask_again"] = dontAskAgain.ToString() });
    }

    public void NotificationScheduled(string id, string? channelId, string? campaignId, DateTime expectedFireDate) =>
        SendEvent(NotificationScheduledEvent, About(id, channelId, campaignId, expectedFireDate, background: null));

    /// <param name="background">Whether it happened while the game was closed.</param>
    public void NotificationDelivered(string id, string? channelId, string? campaignId, DateTime deliveryDate, bool background) =>
        SendEvent(NotificationDeliveredEvent, About(id, channelId, campaignId, deliveryDate, background));

    /// <inheritdoc cref="NotificationDelivered" path="/param"/>
    public void NotificationOpened(string id, string? channelId, string? campaignId, DateTime deliveryDate, bool background)
    {
        Parameters parameters = About(id, channelId, campaignId, deliveryDate, background);
        // Unlike scheduled_date, this keeps the player's offset, so the two compare as instants
        // and not as text.
        parameters["opened_date"] = _game.Clock.GetLocalNow().ToString(CultureInfo.InvariantCulture);
        SendEvent(NotificationOpenedEvent, parameters);
    }

    public void NotificationCanceled(string id) => SendEvent(NotificationCanceledEvent, new() { ["unique_id"] = id });

    Parameters About(string id, string? channelId, string? campaignId, DateTime fireDate, bool? background)
    {
        Parameters parameters = new() { ["unique_id"] = id, ["channel"] = channelId, ["campaign_id"] = campaignId };
        // Null leaves the key out altogether, as for a notification that is only scheduled.
        if (background is not null)
            parameters["background"] = background.ToString();
        // Sent as an instant at offset zero: a fire time of 15:00 on a clock two hours ahead of
        // UTC becomes 13:00 +00:00.
        parameters["scheduled_date"] = _game.Clock.InstantOf(fireDate).ToString(CultureInfo.InvariantCulture);
        return parameters;
    }
}
