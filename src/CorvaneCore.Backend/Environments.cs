using System.Collections.Concurrent;

namespace CorvaneCore.Backend;

/// <summary>The deployments that a game knows, and the one it uses. The choice outlives the game; any thread may read it.</summary>
public sealed class Environments
{
    const string CurrentKey = "metagame.environment";

    readonly ConcurrentDictionary<EnvironmentType, Environment> _environments = [];
    volatile EnvironmentType _currentEnvironment;

    /// <summary>Unless a custom environment is among the given ones, it is read from the preferences.</summary>
    public Environments(EnvironmentType defaultEnvironment, params Environment[] environments)
    {
        foreach (Environment environment in environments.Prepend(Environment.LoadFromPlayerPrefs(EnvironmentType.Custom)))
            UpdateEnvironment(environment);
        CurrentEnvironment = StoredEnum.Read<EnvironmentType>(CurrentKey) is { } stored && _environments.ContainsKey(stored)
            ? stored
            : defaultEnvironment;
    }

    public EnvironmentType CurrentEnvironment
    {
        get => _currentEnvironment;
        set
        {
            _currentEnvironment = value;
            Game.Current.Preferences.Set(CurrentKey, value.ToString());
            Game.Current.Preferences.Save();
        }
    }

    public Environment GetCurrentEnvironment() => _environments[CurrentEnvironment];

    /// <summary>Only the choice is stored, not the environment's own values.</summary>
    public void UpdateEnvironment(Environment environment, bool setCurrent = false)
    {
        _environments[environment.Type] = environment;
        if (setCurrent)
            CurrentEnvironment = environment.Type;
    }
}
