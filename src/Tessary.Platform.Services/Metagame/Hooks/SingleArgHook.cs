namespace Tessary.Platform.Metagame.Hooks;

/// <summary>A hook on a method whose only parameter is declared as exactly this type.</summary>
public class SingleArgHook<T> : Hook<T>
{
    public SingleArgHook(object target, string methodName) : base(target, methodName)
    {
        if (Parameters.Length != 1)
            throw new Exception("This hook only accepts a single, predefined argument");
    }
}
