namespace Tessary.Platform.Metagame.Hooks;

/// <inheritdoc cref="ISingleArgHookPool{T}"/>
public sealed class SingleArgHookPool<T>(IHookSerializer serializer, List<SingleArgHook<T>>? hooks = null)
    : HookPoolImpl<SingleArgHook<T>>(serializer, hooks), ISingleArgHookPool<T>
{
    public byte[] CallHooks(T? arg) => CallHooksImpl([arg]);
}
