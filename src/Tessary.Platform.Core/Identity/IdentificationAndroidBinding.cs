using System.Globalization;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Identity;

/// <summary>Asks the platform's library. No advertising id is read, and nothing is kept that would outlive the application.</summary>
public sealed class IdentificationAndroidBinding : IIdentificationBinding
{
    readonly IPlatformLibrary _library = DesktopLayer.Current.Platform;

    public IdentificationAndroidBinding() => BuildNumber = UnlessBlank(_library.BuildNumber) ?? "build-number-not-available";

    public string BuildNumber { get; }
    public string AdId { get; } = Guid.Empty.ToString();
    public string? DeviceId => null;
    public DateTimeOffset? FirstInstallDate => null;
    public string? LegacyDeviceId => UnlessBlank(_library.LegacyDeviceId);

    public DateTimeOffset? LegacyFirstInstallDate =>
        DateTimeOffset.TryParse(_library.LegacyFirstInstallDate, CultureInfo.InvariantCulture, out DateTimeOffset date) ? date : null;

    public void StoreIdentificationData(string? deviceId, string firstInstallDate) { }

    static string? UnlessBlank(string? text) => string.IsNullOrWhiteSpace(text) ? null : text;
}
