namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="IArgsHookPool"/>
public sealed class ArgsHookPool(IHookSerializer serializer, List<IHook>? hooks = null)
    : HookPoolImpl<IHook>(serializer, hooks), IArgsHookPool
{
    public byte[] CallHooks(object?[] args) => CallHooksImpl(args);
}
