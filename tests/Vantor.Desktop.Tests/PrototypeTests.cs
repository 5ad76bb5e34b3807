/*
 * Loads the program's assemblies into a context of their own, runs the precompiler and lists the
 * scenes there, then looks at which packages that has pulled in. The test's own context would
 * prove nothing, since other tests may have loaded the packages already.
 */
using System.Reflection;
using System.Runtime.Loader;
using Vantor.Desktop.Hosting;
using Vantor.Prototypes;

namespace Vantor.Desktop.Tests;

/// <summary>The prototypes are part of the program, and must cost a player nothing.</summary>
public sealed class PrototypeTests
{
    [Fact]
    public void Neither_compiling_the_game_ahead_nor_listing_the_scenes_loads_their_packages()
    {
        var fresh = new FreshProgram();

        fresh.Own(typeof(Precompiler)).GetMethod("CompileAll", BindingFlags.NonPublic | BindingFlags.Static)!.Invoke(null, null);
        fresh.Own(typeof(TestScenes)).GetProperty(nameof(TestScenes.Setup))!.GetValue(null);

        string?[] loaded = [.. fresh.Assemblies.Select(assembly => assembly.GetName().Name)];
        // Finding Raylib here shows that packages do land in this context, so the empty result
        // below means something.
        Assert.Contains("Raylib-cs", loaded);
        Assert.Empty(loaded.Intersect(["Aether.Physics2D", "NetTopologySuite"]));
    }

    /// <summary>The program's assemblies once more, untouched by other tests.</summary>
    sealed class FreshProgram : AssemblyLoadContext
    {
        /// <summary>
        /// The same type loaded in another context is a different type, so it is looked up by name
        /// and used through reflection.
        /// </summary>
        public Type Own(Type type) => LoadFromAssemblyName(type.Assembly.GetName()).GetType(type.FullName!, throwOnError: true)!;

        /// <summary>
        /// Null passes the name on to the default context, which has the framework's assemblies.
        /// </summary>
        protected override Assembly? Load(AssemblyName name) =>
            Path.Combine(AppContext.BaseDirectory, $"{name.Name}.dll") is var file && File.Exists(file) ? LoadFromAssemblyPath(file) : null;
    }
}
