namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks that take one value, and then encoded ones. Their results come back encoded.</summary>
public interface IHookPool<T>
{
    byte[] CallHooks(T? arg, byte[] additionalArgs);
}
