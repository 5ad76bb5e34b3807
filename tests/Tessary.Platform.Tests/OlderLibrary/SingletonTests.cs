/*
 * Checks how the older library's singletons are found, created and let go. A plain one is searched
 * for in the scene, an auto-loaded one is made from a template, and a manager also survives a
 * change of scene. The nested classes show the inherited Instance as One, and reading it is what
 * triggers the search or the creation. Each test gets a fresh game from the field.
 */
using KVR;

namespace Tessary.Platform.Tests.OlderLibrary;

public sealed class SingletonTests : IDisposable
{
    /// <summary>
    /// Templates are looked up by the full name of the type. The one under Missing makes a Plain,
    /// so it is found but doesn't fit.
    /// </summary>
    readonly HeadlessGame _game = Game.Headless(new()
    {
        Scenes = new Dictionary<string, Action<Scene>> { ["Next"] = _ => { } },
        Templates = new Dictionary<string, Template>
        {
            [typeof(Loaded).FullName!] = new Template<Loaded>("Any", loaded => loaded.Number = 7),
            [typeof(Missing).FullName!] = new Template<Plain>("Of another kind", _ => { }),
        },
    });

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_singleton_is_found_when_it_is_first_read_and_forgotten_when_it_dies()
    {
        Plain plain = _game.Scenes.Current.Child("Plain").Add<Plain>();
        // Adding the component doesn't register it; the first read of One does.
        Assert.False(Plain.IsValid);
        Assert.Same(plain, Plain.One);
        Assert.True(Plain.IsValid);

        Plain.Reset();

        Assert.True(plain.IsDestroyed);
        Assert.Null(Plain.One);
    }

    [Fact]
    public void Only_managers_outlive_their_scene()
    {
        Loaded manager = Loaded.One!;
        Assert.Equal("+00:00", Region.TimeZone);
        Region region = _game.World.Find<Region>()!;
        Assert.Equal(("KVR.Region", typeof(Loaded).FullName, 7), (region.Object.Name, manager.Object.Name, manager.Number));

        _game.RunUntilDone(_game.Scenes.Load("Next"));

        Assert.Same(manager, Loaded.One);
        Assert.True(region.IsDestroyed);
        // The region died with its scene, so this read has to make another.
        Assert.Equal("+00:00", Region.TimeZone);
    }

    [Fact]
    public void The_region_is_read_anew_when_the_focus_changes()
    {
        Region.Create();
        _game.TimeZone = TimeZoneInfo.CreateCustomTimeZone("East", TimeSpan.FromHours(1), "East", "East");
        // Still the old offset, because the region keeps what it read when it was created. The
        // loss of focus below makes it read again.
        Assert.Equal("+00:00", Region.TimeZone);

        _game.HasFocus = false;

        Assert.Equal("+01:00", Region.TimeZone);
    }

    [Fact]
    public void A_second_manager_is_refused_and_does_no_more_harm()
    {
        AppDateTime.Initialize();

        _game.Scenes.Current.Child("Second").Add<AppDateTime>();

        // The duplicate is reported in the next frame, not by Add, and the logged error comes out
        // of RunFrame as an exception.
        Assert.Contains("Duplicated manager", Assert.Throws<LoggedErrorException>(_game.RunFrame).Message);
        // A change of focus and another second of frames would bring up any further error from the
        // refused manager.
        _game.HasFocus = false;
        _game.Run(1);
    }

    [Fact]
    public void Without_a_fitting_template_only_loading_in_the_background_fails()
    {
        Assert.Null(Missing.One);

        Coroutine<string> loading = _game.Scenes.Current.Child("Runner").Add<Plain>().StartCoroutine<string>(Missing.CreateAsync());
        _game.RunFrame();

        // The failure is kept in the coroutine and thrown only when Value is read, unlike One
        // above, which just gives null.
        Assert.Contains("no template", Assert.Throws<InvalidOperationException>(() => loading.Value).Message);
    }

    [Fact]
    public void Nothing_is_created_once_the_game_quits()
    {
        (DateTime Time, bool HasClock, bool HasManager) late = default;
        using (HeadlessGame game = Game.Headless())
        {
            _ = AppDateTime.UtcNow;
            game.Now = DateTimeOffset.UnixEpoch;
            // Runs while the using block ends the game, so the assertion must come after the
            // block. Had it not run, the time would be that of a default DateTime and not the
            // epoch.
            game.Ended += () => late = (AppDateTime.UtcNow, AppDateTime.NtpClock != null, Loaded.One != null);
        }

        Assert.Equal((DateTime.UnixEpoch, false, false), late);
    }

    sealed class Plain : Singleton<Plain>
    {
        public static Plain? One => Instance;
    }

    sealed class Loaded : AutoLoadManager<Loaded>
    {
        public static Loaded? One => Instance;

        public int Number { get; set; }
    }

    sealed class Missing : AutoLoadSingleton<Missing>
    {
        public static Missing? One => Instance;
    }
}
