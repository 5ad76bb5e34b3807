namespace Tessary.Platform.Account;

/// <summary>What an account tells about the computer and the build that last used it.</summary>
public interface IPlayerAccountData
{
    /// <summary>The device id.</summary>
    string? Fiu { get; set; }

    string? BundleId { get; set; }
    string? Platform { get; set; }
    string? BuildNumber { get; set; }
    string? DeviceType { get; set; }
    string? ClientVersion { get; set; }
    string? Language { get; set; }
    string? OsVersion { get; set; }
    string? Region { get; set; }
}
