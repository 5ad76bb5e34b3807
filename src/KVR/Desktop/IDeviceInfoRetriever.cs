namespace KVR.Desktop;

/// <summary>This library's own counterpart on the side of the operating system.</summary>
public interface IDeviceInfoRetriever
{
    string GetDeviceModel();

    string GetSystemVersion();

    bool IsRooted();

    int GetSystemSdkInt();

    string GetRegionCode();

    string GetLanguageCode();

    string GetRegionTimezone();

    /// <summary>In milliseconds since 1970. It moves when the device's clock is set.</summary>
    long GetSystemBootTime();
}
