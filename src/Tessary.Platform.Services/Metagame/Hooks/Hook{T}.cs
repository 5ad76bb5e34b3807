namespace Tessary.Platform.Metagame.Hooks;

/// <summary>A hook on a method whose first parameter is declared as exactly this type.</summary>
public class Hook<T> : Hook
{
    public Hook(object target, string methodName) : base(target, methodName)
    {
        if (Parameters[0].ParameterType != typeof(T))
            throw new Exception($"First method argument must be of type {typeof(T).FullName}");
    }
}
