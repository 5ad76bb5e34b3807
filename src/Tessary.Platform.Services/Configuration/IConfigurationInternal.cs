using Tessary.Platform.Device;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Configuration;

/// <summary>The builder's side of the configuration.</summary>
interface IConfigurationInternal : IConfiguration
{
    /// <summary>Starts the first fetch.</summary>
    void Initialize(
        ConfigurationOptions options, IPlatformNetworking networking, IPlatformIdentification identification, IPlatformDeviceInfo deviceInfo,
        PlatformEnvironment environment);
}
