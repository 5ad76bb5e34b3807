namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="IHookPool{T1, T2, T3, T4, T5}"/>
public sealed class HookPool<T1, T2, T3, T4, T5>(IHookSerializer serializer, List<Hook>? hooks = null)
    : HookPoolImpl<Hook>(serializer, hooks), IHookPool<T1, T2, T3, T4, T5>
{
    public byte[] CallHooks(T1? arg1, T2? arg2, T3? arg3, T4? arg4, T5? arg5, byte[] additionalArgs) =>
        CallHooksImpl([arg1, arg2, arg3, arg4, arg5], additionalArgs);
}
