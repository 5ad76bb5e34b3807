namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks that pick from two values by type, and then take encoded ones. Their results come back encoded.</summary>
public interface IHookPool<T1, T2>
{
    byte[] CallHooks(T1? arg1, T2? arg2, byte[] additionalArgs);
}
