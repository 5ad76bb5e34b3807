/*
 * Converts notifications in both directions, with the campaign and the source packed into the
 * intent data. ToAndroidNotification writes the two keys and ToNotificationData reads them back,
 * so both must change together.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Notifications;

/// <summary>Notifications on their way into the system's layer and out of it. What it has no field for travels as JSON.</summary>
static class ExtensionMethods
{
    /// <summary>
    /// Notifications scheduled under an older key would come back without their campaign or source.
    /// </summary>
    const string CampaignKey = "campaign_id";
    const string SourceKey = "source";

    public static AndroidNotification ToAndroidNotification(this INotification notification) =>
        new(notification.Title, notification.Description, notification.FireTime)
        {
            Number = 1,
            ShouldAutoCancel = true,
            Color = notification.Color,
            SmallIcon = notification.AppIconId,
            LargeIcon = notification.AdditionalIconId,
            IntentData = new JsonObject { [CampaignKey] = notification.CampaignId, [SourceKey] = nameof(NotificationSource.Local) }.ToJsonString(),
        };

    public static NotificationData ToNotificationData(this NotificationIntent intent)
    {
        AndroidNotification shown = intent.Notification;
        // Without intent data there are no extras, which leaves the campaign null and the source
        // Unknown. Text that is no JSON throws.
        JsonNode? extras = string.IsNullOrEmpty(shown.IntentData) ? null : JsonNode.Parse(shown.IntentData);
        // Reads the member's name, such as "Local", so renaming a member breaks stored
        // notifications: Enum.Parse throws on a name it doesn't know.
        NotificationSource source = (string?)extras?[SourceKey] is { } name ? Enum.Parse<NotificationSource>(name) : NotificationSource.Unknown;
        string id = intent.Id.ToString(CultureInfo.InvariantCulture);
        return new(id, intent.Channel, shown.Title, shown.Text, (string?)extras?[CampaignKey], source, shown.FireTime);
    }
}
