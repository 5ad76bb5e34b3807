namespace Tessary.Platform.Device;

/// <summary>The operating system and its version.</summary>
public readonly record struct SystemInfo(PlatformType Platform, string Version, SystemAndroidInfo? Android = null)
{
    public override string ToString() => $"SystemInfo: Platform={Platform}, Version={Version}, Android={{ {Android} }}";
}
