using System.Reflection;
using System.Runtime.CompilerServices;

namespace Vantor.Desktop.Hosting;

/// <summary>
/// Compiles the game's methods on a spare core while the loading screen is up. The runtime would do it at each one's first call,
/// and the first opening of a screen calls hundreds.
/// </summary>
static class Precompiler
{
    const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    /// <summary>Written by the compiler for each record, and hardly ever called.</summary>
    static readonly string[] Idle = ["ToString", "PrintMembers", "GetHashCode", "Equals", "Deconstruct", "op_Equality", "op_Inequality"];

    public static void Begin()
    {
        if (Environment.ProcessorCount > 1)
            new Thread(TryCompileAll) { IsBackground = true, Name = nameof(Precompiler) }.Start();
    }

    /// <summary>An exception on this thread would end the game, which runs well enough without it.</summary>
    static void TryCompileAll()
    {
        try
        {
            CompileAll();
        }
        catch (Exception error)
        {
            Log.Warning("The game's code is compiled as it is needed, since it can't be done ahead.", error);
        }
    }

    static void CompileAll()
    {
        Assembly[] assemblies = [typeof(Precompiler).Assembly, typeof(Game).Assembly, typeof(App.VantorGame).Assembly];
        foreach (Type type in assemblies.SelectMany(assembly => assembly.GetTypes()).Where(type => !type.ContainsGenericParameters))
        {
            foreach (MethodBase method in type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own)).Where(IsWorthIt))
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    /// <summary>Imports have no body. Those of another system couldn't even be found.</summary>
    static bool IsWorthIt(MethodBase method) => !method.ContainsGenericParameters && !Idle.Contains(method.Name) && method.GetMethodBody() != null;
}
