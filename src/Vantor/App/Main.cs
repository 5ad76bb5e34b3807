using Tessary.Platform;
using Vantor.Backend.Services.Dotnet.Logic;
using Vantor.Hero;
using Vantor.Notifications;

namespace Vantor.App;

/// <summary>The root of the application: it outlives all scenes and holds the ways to the world outside.</summary>
public sealed class Main : Component
{
    const string WhatsNewPopup = "WhatsNewPopup";

    bool _wasDataMigrated;

    /// <summary>Null only if it could not be built; the game then plays on without it.</summary>
    public static ITessaryPlatform? Platform
    {
        get => Game.Current.State<Roots>().Platform;
        set => Game.Current.State<Roots>().Platform = value;
    }

    /// <summary>Created at the start of the game; in a scene that opens alone, when it is first asked for.</summary>
    public static Main Instance => Game.Current.State<Roots>().Main ?? Create(wasDataMigrated: false);

    public LogicService LogicService { get; } = new(Platform?.MetagameConnection);

    /// <param name="wasDataMigrated">Whether the save was written by another version of the game.</param>
    internal static Main Create(bool wasDataMigrated) =>
        Game.Current.State<Roots>().Main = Game.Current.Scenes.Persistent.Child("Main").Add<Main>(main => main._wasDataMigrated = wasDataMigrated);

    protected override void OnCreate()
    {
        NotificationScheduler.Init(Platform);
        NotificationScheduler.RequestAuthorizationIfNeeded();
        Game.FocusChanged += NotificationScheduler.OnApplicationFocus;
    }

    protected override void OnStart()
    {
        if (_wasDataMigrated)
        {
            Game.Scenes.Persistent.Create(Game.Templates[WhatsNewPopup]);
            PlayerState.SaveState();
        }
        Platform?.MetagameConnection?.Connect().Drop(this);
    }

    protected override void OnDestroy()
    {
        Game.FocusChanged -= NotificationScheduler.OnApplicationFocus;
        Platform?.Dispose();
    }

    sealed class Roots
    {
        public ITessaryPlatform? Platform { get; set; }
        public Main? Main { get; set; }
    }
}
