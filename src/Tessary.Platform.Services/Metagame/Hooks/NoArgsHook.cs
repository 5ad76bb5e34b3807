namespace Tessary.Platform.Metagame.Hooks;

/// <summary>A hook on a method without parameters.</summary>
public class NoArgsHook : Hook
{
    public NoArgsHook(object target, string methodName) : base(target, methodName)
    {
        if (Parameters.Length != 0)
            throw new Exception("This hook only accepts methods without arguments");
    }
}
