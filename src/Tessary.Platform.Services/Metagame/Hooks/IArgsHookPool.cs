namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks that pick their arguments from a list, by type. Their results come back encoded.</summary>
public interface IArgsHookPool
{
    byte[] CallHooks(object?[] args);
}
