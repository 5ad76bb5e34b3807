namespace Tessary.Platform.Device;

/// <summary>The operating systems that the servers tell apart.</summary>
public enum PlatformType { Android, Editor, iOS, Linux, Mac, Windows }
