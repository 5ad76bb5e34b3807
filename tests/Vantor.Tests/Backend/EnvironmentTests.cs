/*
 * Checks how the backend environment is kept in the preferences: which stored texts are accepted
 * as the current one, and whether a saved environment loads again unchanged. Both tests use the
 * preferences of a headless game, made anew for each case.
 */
using CorvaneCore.Backend;
using Tessary.Platform;
using Vantor.Backend;

namespace Vantor.Tests.Backend;

public sealed class EnvironmentTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Anything not accepted falls back to Production, even Staging, which is a real environment
    /// type. The number 6 is read as Custom.
    /// </summary>
    [Theory]
    [InlineData("", EnvironmentType.Production)]
    [InlineData("Custom", EnvironmentType.Custom)]
    [InlineData("6", EnvironmentType.Custom)]
    [InlineData("Staging", EnvironmentType.Production)]
    [InlineData("custom", EnvironmentType.Production)]
    [InlineData(" Custom", EnvironmentType.Production)]
    [InlineData("Production, Development", EnvironmentType.Production)]   // as flags, these would add up to Custom
    public void Only_the_exact_name_of_a_known_environment_is_taken(string stored, EnvironmentType current)
    {
        _game.Preferences.Set("metagame.environment", stored);

        Assert.Equal(current, GameEnvironments.GetCurrentEnvironment().Type);
        // Reading also writes the outcome back: "6" is replaced by "Custom", and "Staging" by
        // "Production".
        Assert.Equal(current.ToString(), _game.Preferences.Text("metagame.environment"));
    }

    [Theory]
    [InlineData(EnvironmentType.Custom, PlatformEnvironment.Alpha)]
    [InlineData(EnvironmentType.Staging, PlatformEnvironment.Staging)]
    [InlineData(EnvironmentType.Local, PlatformEnvironment.Development)]
    public void An_environment_comes_back_as_saved_and_only_a_custom_one_chooses_its_platform(EnvironmentType type, PlatformEnvironment platform)
    {
        // Alpha is passed in each case, but only Custom keeps it; the other types decide their
        // platform themselves.
        var saved = new CorvaneCore.Backend.Environment(type, PlatformEnvironment.Alpha, "example.test", 7, "stack");

        saved.SaveToPlayerPrefs();

        Assert.Equal(saved, CorvaneCore.Backend.Environment.LoadFromPlayerPrefs(type));
        Assert.Equal(platform, saved.TessaryEnvironment);
    }
}
