namespace Tessary.Platform.Metagame.Hooks;

/// <summary>Calls hooks whose arguments all come encoded. Their results come back encoded.</summary>
public interface IHookPool
{
    byte[] CallHooks(byte[] additionalArgs);
}
