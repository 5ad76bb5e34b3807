namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="IHookPool{T1, T2}"/>
public sealed class HookPool<T1, T2>(IHookSerializer serializer, List<Hook>? hooks = null)
    : HookPoolImpl<Hook>(serializer, hooks), IHookPool<T1, T2>
{
    public byte[] CallHooks(T1? arg1, T2? arg2, byte[] additionalArgs) => CallHooksImpl([arg1, arg2], additionalArgs);
}
