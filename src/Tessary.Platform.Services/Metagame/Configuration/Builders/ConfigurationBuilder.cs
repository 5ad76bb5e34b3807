/*
 * Collects the parts of a configuration client through chained calls, each of which returns this
 * same builder. The setters replace the constructor's defaults, and the last value set before
 * Build counts. Documents go to the pool that was passed in, so whatever else uses that pool
 * shares them.
 */
using Tessary.Persistency;
using Tessary.Platform.Logging;
using Tessary.Platform.Threading;

namespace Tessary.Platform.Metagame.Configuration.Builders;

/// <inheritdoc/>
/// <param name="filePersistence">Over a folder that holds nothing else. Without one, <see cref="ConfigurationFiles"/> makes it.</param>
public sealed class ConfigurationBuilder(
    IConfigurationPool configurationPool, IMetagameClient metagameClient, IFilePersistency? filePersistence,
    IConfigurationHooksBuilder hooksBuilder, IHasher hasher, IPlatformThreading threading, IPlatformLogger logger) : IConfigurationBuilder
{
    IHasher _hasher = hasher;
    IPlatformThreading _threading = threading;
    IPlatformLogger _logger = logger;

    public IConfigurationBuilder AddConfigs(params IConfigInfo[] configInfos)
    {
        // A name that is already in the pool is replaced there, with a warning from the pool's own
        // logger, which SetLogger doesn't change.
        configurationPool.AddConfigs(configInfos);
        return this;
    }

    public IConfigurationBuilder SetHasher(IHasher hasher)
    {
        _hasher = hasher;
        return this;
    }

    public IConfigurationBuilder SetThreading(IPlatformThreading threading)
    {
        _threading = threading;
        return this;
    }

    public IConfigurationBuilder SetLogger(IPlatformLogger logger)
    {
        _logger = logger;
        return this;
    }

    /// <summary>
    /// The client gets the pool's entries as an array made now. The default folder is opened only
    /// here, so a builder that is never built creates none.
    /// </summary>
    public IMetagameConfigurationClient Build() => new MetagameConfigurationClient(
        configurationPool.AllConfigInfos(), metagameClient, filePersistence ?? ConfigurationFiles.Open(), hooksBuilder, _hasher, _threading, _logger);
}
