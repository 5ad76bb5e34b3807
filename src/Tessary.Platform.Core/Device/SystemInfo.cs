namespace Tessary.Platform.Device;

/// <summary>The operating system and its version.</summary>
public readonly record struct SystemInfo(PlatformType Platform, string Version);
