/*
 * Gathers hooks in one list and gives that list itself to each pool it builds, so they share later
 * additions.
 */
using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Metagame.Configuration;

/// <inheritdoc/>
public sealed class ConfigurationHooksBuilder(IHookSerializer serializer) : IConfigurationHooksBuilder
{
    readonly List<IHook> _getConfigsHooks = [];

    public void AddGetConfigurationHook(IHook hook) => _getConfigsHooks.Add(hook);

    public IArgsHookPool Build() => new ArgsHookPool(serializer, _getConfigsHooks);
}
