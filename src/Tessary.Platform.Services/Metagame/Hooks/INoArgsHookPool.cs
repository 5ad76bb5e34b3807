namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks that take nothing. Their results come back encoded.</summary>
public interface INoArgsHookPool
{
    byte[] CallHooks();
}
