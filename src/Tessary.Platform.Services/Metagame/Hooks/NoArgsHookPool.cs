namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="INoArgsHookPool"/>
public sealed class NoArgsHookPool(IHookSerializer serializer, List<NoArgsHook>? hooks = null)
    : HookPoolImpl<NoArgsHook>(serializer, hooks), INoArgsHookPool
{
    public byte[] CallHooks() => CallHooksImpl([]);
}
