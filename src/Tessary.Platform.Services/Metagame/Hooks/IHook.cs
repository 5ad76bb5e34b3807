namespace Tessary.Platform.Metagame.Hooks;

/// <summary>A public method of one of the game's objects. It is found by its name, so the program must not be trimmed.</summary>
public interface IHook
{
    object Target { get; }
    string MethodName { get; }
}
