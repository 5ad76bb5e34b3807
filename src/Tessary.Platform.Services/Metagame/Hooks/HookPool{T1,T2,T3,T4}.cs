namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="IHookPool{T1, T2, T3, T4}"/>
public sealed class HookPool<T1, T2, T3, T4>(IHookSerializer serializer, List<Hook>? hooks = null)
    : HookPoolImpl<Hook>(serializer, hooks), IHookPool<T1, T2, T3, T4>
{
    public byte[] CallHooks(T1? arg1, T2? arg2, T3? arg3, T4? arg4, byte[] additionalArgs) => CallHooksImpl([arg1, arg2, arg3, arg4], additionalArgs);
}
