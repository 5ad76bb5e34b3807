namespace Tessary.Platform.Device;

/// <summary>The facts as the operating system gave them when it was last asked.</summary>
public interface IPlatformDeviceInfoBinding : IPlatformDeviceInfo
{
    void Refresh();
}
