using System.Reflection;

namespace Tessary.Platform.Metagame.Hooks;

/// <summary>A hook on any method. It declares first the parameters that its moment supplies, then those that come encoded from the server.</summary>
public class Hook : IHook
{
    public Hook(object target, string methodName)
    {
        (Target, MethodName) = (target, methodName);
        Parameters = MethodOf(this).GetParameters();
    }

    public object Target { get; }
    public string MethodName { get; }

    private protected ParameterInfo[] Parameters { get; }

    internal static MethodInfo MethodOf(IHook hook)
    {
        ArgumentNullException.ThrowIfNull(hook.Target);
        return hook.Target.GetType().GetMethod(hook.MethodName) ?? throw new Exception("Provided hook method doesn't exist");
    }
}
