using Tessary.Platform.Logging;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Configuration.Builders;

/// <summary>Puts a configuration client together. That knows only the documents that were added before it was built.</summary>
public interface IConfigurationBuilder
{
    IConfigurationBuilder AddConfigs(params IConfigInfo[] configInfos);

    IConfigurationBuilder SetHasher(IHasher hasher);

    IConfigurationBuilder SetThreading(IPlatformThreading threading);

    IConfigurationBuilder SetLogger(IPlatformLogger logger);

    IMetagameConfigurationClient Build();
}
