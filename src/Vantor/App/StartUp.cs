using KVR;
using Tessary.Platform;
using Vantor.Backend;
using Vantor.Hero;
using Vantor.Switches;
using Vantor.Tessary;

namespace Vantor.App;

/// <summary>What happens before the first scene. No step waits for anything outside the process, and only misspelt settings stop the next.</summary>
public sealed class StartUp(IMonitoring monitoring, Func<PlatformEnvironment, ITessaryPlatform> buildPlatform)
{
    public const string SaveKeyPrefix = "vantor_player_state";

    public IReadOnlyList<Action<Game>> Steps =>
    [
        _ => TessaryPlatform.ResetState(),
        _ => monitoring.Start(),
        _ => Quality.Initialize(),
        _ => ApplySettings(),
        _ => StartPlatform(GameEnvironments.GetCurrentEnvironment().TessaryEnvironment),
        _ => CreateMain(),
        game => StartClockAfter(game.Scenes.Load(StartMain.SceneName)).Drop(),
    ];

    /// <summary>Also when the window asks for another quality, on which the default for saving the battery depends.</summary>
    static void ApplySettings()
    {
        Settings.ApplySettings();
        Quality.Instance?.OnApplyQuality += _ => Settings.ApplySettings();
    }

    /// <summary>A scene that fails has logged that itself.</summary>
    static async Task StartClockAfter(Task firstScene)
    {
        await firstScene.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        AppDateTime.Initialize();
    }

    /// <summary>Whether the save was of another version. Without its tables there is no hero, and the loading screen says so.</summary>
    static bool LoadHero()
    {
        try
        {
            (int loaded, int current) = PlayerState.InitialiseWithPlayerPrefs(SaveKeyPrefix);
            return loaded != PlayerState.NoVersion && loaded != current;
        }
        catch (Exception error)
        {
            Log.Error($"No hero could be loaded; the save is left as it is. {error}");
            return false;
        }
    }

    void StartPlatform(PlatformEnvironment environment)
    {
        EnvironmentData? former = EnvironmentMigration.FindFormer(environment);
        try
        {
            Main.Platform = buildPlatform(environment);
        }
        catch (Exception error) when (error is not BrokenContentException)
        {
            Log.Error($"The platform could not be built; the game goes on without its services. {error}");
        }
        EnvironmentMigration.Migrate(former, environment);
    }

    void CreateMain()
    {
        bool wasDataMigrated = LoadHero();
        monitoring.SetUserIdentifier(Main.Platform?.Identification.Player.AccountId);
        monitoring.EndAppStartup();
        Main.Create(wasDataMigrated);
    }
}
