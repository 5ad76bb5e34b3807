using Tessary.Platform.Metagame.Hooks;

namespace Tessary.Platform.Metagame.Configuration;

/// <summary>Collects the hooks that get the documents, each by its type. A pool also calls those that are added after it was built.</summary>
public interface IConfigurationHooksBuilder
{
    void AddGetConfigurationHook(IHook hook);

    IArgsHookPool Build();
}
