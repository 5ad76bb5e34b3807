namespace Tessary.Platform.Device;

/// <summary>What only a phone can tell of its system.</summary>
public readonly record struct SystemAndroidInfo(int APILevel)
{
    public override string ToString() => $"SystemAndroidInfo: APILevel={APILevel}";
}
