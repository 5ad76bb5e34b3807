namespace Tessary.Platform;

partial class TessaryPlatformBuilder
{
    MetagameConnectionOptions? _metagameConnectionOptions;

    /// <summary>The connection is made, but not told to connect.</summary>
    /// <param name="stack">Which of the deployments behind that host is meant.</param>
    public TessaryPlatformBuilder WithMetagameConnection(string host, int port, string stack, MetagameConnectionOptions? options = null)
    {
        options ??= new();
        (options.Host, options.Port, options.HandshakeParameters["stack"]) = (host, port, stack);
        return With(ref _metagameConnectionOptions, options);
    }

    void BuildMetagameConnection(TessaryPlatform platform)
    {
        if (_metagameConnectionOptions is { } options)
        {
            platform.MetagameConnection = new MetagameConnection(
                AccountOf(platform), platform.DeviceInfo, platform.Identification, platform.Logger, platform.Threading, options);
        }
    }
}
