namespace Tessary.Platform.Identity;

/// <summary>What the operating system remembers of this application.</summary>
public interface IIdentificationBinding
{
    string BuildNumber { get; }
    string AdId { get; }
    string? DeviceId { get; }
    DateTimeOffset? FirstInstallDate { get; }
    string? LegacyDeviceId { get; }
    DateTimeOffset? LegacyFirstInstallDate { get; }

    void StoreIdentificationData(string? deviceId, string firstInstallDate);
}
