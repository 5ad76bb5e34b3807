using CorvaneCore.Backend;
using Tessary.Platform;
using Vantor.Backend;

namespace Vantor.Tests.Backend;

public sealed class EnvironmentTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("", EnvironmentType.Production)]
    [InlineData("Custom", EnvironmentType.Custom)]
    [InlineData("6", EnvironmentType.Custom)]
    [InlineData("Staging", EnvironmentType.Production)]
    [InlineData("custom", EnvironmentType.Production)]
    [InlineData(" Custom", EnvironmentType.Production)]
    [InlineData("Production, Development", EnvironmentType.Production)]   // as flags, these would add up to Custom
    public void OnlyTheExactNameOfAKnownEnvironmentIsTaken(string stored, EnvironmentType current)
    {
        _game.Preferences.Set("metagame.environment", stored);

        Assert.Equal(current, GameEnvironments.GetCurrentEnvironment().Type);
        Assert.Equal(current.ToString(), _game.Preferences.Text("metagame.environment"));
    }

    [Theory]
    [InlineData(EnvironmentType.Custom, PlatformEnvironment.Alpha)]
    [InlineData(EnvironmentType.Staging, PlatformEnvironment.Staging)]
    [InlineData(EnvironmentType.Local, PlatformEnvironment.Development)]
    public void AnEnvironmentComesBackAsItWasSavedAndOnlyACustomOneChoosesItsPlatform(EnvironmentType type, PlatformEnvironment platform)
    {
        var saved = new CorvaneCore.Backend.Environment(type, PlatformEnvironment.Alpha, "example.test", 7, "stack");

        saved.SaveToPlayerPrefs();

        Assert.Equal(saved, CorvaneCore.Backend.Environment.LoadFromPlayerPrefs(type));
        Assert.Equal(platform, saved.TessaryEnvironment);
    }
}
