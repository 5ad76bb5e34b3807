namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="IHookPool"/>
public sealed class HookPool(IHookSerializer serializer, List<Hook>? hooks = null)
    : HookPoolImpl<Hook>(serializer, hooks), IHookPool
{
    public byte[] CallHooks(byte[] additionalArgs) => CallHooksImpl([], additionalArgs);
}
