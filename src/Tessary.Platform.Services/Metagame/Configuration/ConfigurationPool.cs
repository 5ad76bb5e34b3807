/*
 * Keeps one entry for each name, in the order in which the names first came, and hands them out as
 * a new array.
 */
using Tessary.Platform.Logging;

namespace Tessary.Platform.Metagame.Configuration;

/// <inheritdoc/>
public sealed class ConfigurationPool(IPlatformLogger logger) : IConfigurationPool
{
    readonly OrderedDictionary<string, IConfigInfo> _configInfos = [];

    public void AddConfigs(params IConfigInfo[] configInfos)
    {
        foreach (IConfigInfo info in configInfos)
        {
            if (_configInfos.ContainsKey(info.Name))
                logger.LogWarning($"There is already a configuration with the name {info.Name}. It will be overwritten!");
            // A replaced entry keeps its place: A, B and a new A give the new A, then B.
            _configInfos[info.Name] = info;
        }
    }

    public IConfigInfo[] AllConfigInfos() => [.. _configInfos.Values];
}
