/*
 * Builds the configuration service from its options and the core services, and leaves
 * Configuration null if no options were given.
 */
using Tessary.Platform.Configuration;

namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    ConfigurationOptions? _configurationOptions;

    public TessaryPlatformBuilder WithConfiguration(ConfigurationOptions options) => With(ref _configurationOptions, options);

    void BuildConfiguration(TessaryPlatform platform)
    {
        if (_configurationOptions is null)
            return;
        var manager = new ConfigurationManager();
        manager.Initialize(_configurationOptions, platform.NetworkClient, platform.Identification, platform.DeviceInfo, platform.Environment);
        // Set only after Initialize has returned, so an exception there leaves the property null.
        platform.Configuration = manager;
    }
}
