/*
 * Passes everything on to the Environments in a Registry that is looked up in the current game's
 * state at each access. Nothing is kept in static fields here, so Game.Current has to exist before
 * the first call. StartUp picks the platform's environment through it.
 */
using CorvaneCore.Backend;
using Environment = CorvaneCore.Backend.Environment;

namespace Vantor.Backend;

/// <summary>The server that this game talks to: production, unless the preferences describe a custom one.</summary>
public static class GameEnvironments
{
    public static EnvironmentType CurrentEnvironment
    {
        get => Known.CurrentEnvironment;
        set => Known.CurrentEnvironment = value;
    }

    static Environments Known => Game.Current.State<Registry>().Environments;

    public static Environment GetCurrentEnvironment() => Known.GetCurrentEnvironment();

    public static void UpdateEnvironment(Environment environment, bool setCurrent = false) => Known.UpdateEnvironment(environment, setCurrent);

    sealed class Registry
    {
        public Environments Environments { get; } = new(EnvironmentType.Production, new Environment(EnvironmentType.Production, "", 0, "", ""));
    }
}
