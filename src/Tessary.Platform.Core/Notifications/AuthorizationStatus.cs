namespace Tessary.Platform.Notifications;

/// <summary>Whether the player allows notifications.</summary>
public enum AuthorizationStatus { NotDetermined, Denied, Authorized }
