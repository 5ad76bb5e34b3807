namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks that pick from three values by type, and then take encoded ones. Their results come back encoded.</summary>
public interface IHookPool<T1, T2, T3>
{
    byte[] CallHooks(T1? arg1, T2? arg2, T3? arg3, byte[] additionalArgs);
}
