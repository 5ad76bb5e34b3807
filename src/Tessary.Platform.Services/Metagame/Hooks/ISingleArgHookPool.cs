namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks that take one value. Their results come back encoded.</summary>
public interface ISingleArgHookPool<T>
{
    byte[] CallHooks(T? arg);
}
