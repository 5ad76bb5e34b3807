namespace Tessary.Platform.Desktop;

/// <summary>What a player can say when the system asks him for a permission.</summary>
public enum PermissionAnswer { Granted, Denied, DeniedAndDontAskAgain }
