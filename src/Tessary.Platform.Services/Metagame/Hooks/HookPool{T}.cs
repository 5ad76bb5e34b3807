namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="IHookPool{T}"/>
public sealed class HookPool<T>(IHookSerializer serializer, List<Hook<T>>? hooks = null)
    : HookPoolImpl<Hook<T>>(serializer, hooks), IHookPool<T>
{
    public byte[] CallHooks(T? arg, byte[] additionalArgs) => CallHooksImpl([arg], additionalArgs);
}
