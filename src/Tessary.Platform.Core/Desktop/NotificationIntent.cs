namespace Tessary.Platform.Desktop;

/// <summary>A notification with the id that the system's layer gave it, and the id of its channel.</summary>
public sealed record NotificationIntent(int Id, string Channel, AndroidNotification Notification);
