namespace Tessary.Platform.Notifications;

/// <summary>Whether the game or a server sent a notification.</summary>
public enum NotificationSource { Unknown, Local, Remote }
