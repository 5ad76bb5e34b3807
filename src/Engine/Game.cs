using System.Globalization;

namespace Engine;

/// <summary>
/// One running game, bound to the thread that made it, so that tests can run many side by side.
/// Its host calls <see cref="Start"/> once; then, again and again, it reports input, calls <see cref="Frame"/> and draws what it finds.
/// </summary>
public class Game : IDisposable
{
    static readonly AsyncLocal<Game?> Inherited = new();

    [ThreadStatic]
    static Game? _onThisThread;

    readonly GameSetup _setup;
    readonly GameThread _thread = new();
    readonly Dictionary<Type, object> _states = [];
    readonly List<Canvas> _canvases = [];
    readonly Lock _logLock = new();
    readonly (Game? Game, SynchronizationContext? Context) _before = (_onThisThread, SynchronizationContext.Current);

    public Game(GameSetup setup)
    {
        _setup = setup;
        Occupy(this, _thread);
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;

        WindowSize = setup.WindowSize;
        Assets = new(setup.ContentFolder);
        Preferences = new(setup.DataFolder is { } folder ? Path.Combine(folder, "preferences.json") : null);
        Pointer = new(this);
        Keyboard = new(this);
        Scenes = new(this, setup.Scenes);
    }

    static Game() => PlayerCulture = CultureInfo.CurrentCulture;

    public static Game Current => _onThisThread ?? throw new InvalidOperationException("No game runs on this thread.");

    /// <summary>The player's language and country. Numbers are read and written alike on every computer, whatever this says.</summary>
    public static CultureInfo PlayerCulture { get; }

    public GameTime Time { get; } = new();
    public World World { get; } = new();
    public SceneList Scenes { get; }
    public Assets Assets { get; }
    public Preferences Preferences { get; }
    public Pointer Pointer { get; }
    public Keyboard Keyboard { get; }
    public SoundPlayer Sounds { get; } = new();

    /// <inheritdoc cref="GameSetup.Templates"/>
    public IReadOnlyDictionary<string, Template> Templates => _setup.Templates;

    /// <inheritdoc cref="GameSetup.DataFolder"/>
    public string? DataFolder => _setup.DataFolder;

    /// <inheritdoc cref="GameSetup.Font"/>
    public string Font => _setup.Font;

    /// <inheritdoc cref="GameSetup.Clock"/>
    public TimeProvider Clock => _setup.Clock;

    /// <summary>In pixels.</summary>
    public Vector2 WindowSize { get; set; }

    /// <summary>The canvases that are switched on, the hindmost first.</summary>
    public IReadOnlyList<Canvas> Canvases => _canvases;

    /// <summary>The camera whose view fills the window.</summary>
    public Camera? Camera
    {
        get
        {
            foreach (Camera camera in World.FindAll<Camera>())
            {
                if (camera.IsActive && camera.Picture is null)
                    return camera;
            }
            return null;
        }
    }

    /// <summary>While the player looks elsewhere the world stands still, and whatever was held is let go.</summary>
    public bool HasFocus
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            Pointer.LetGo();
            Keyboard.ReleaseAll();
            FocusChanged?.Invoke(value);
        }
    } = true;

    public Action<bool>? FocusChanged { get; set; }

    /// <summary>Set while the window can't show the present scene yet: the player hasn't seen what has come up meanwhile.</summary>
    public bool IsPictureBehind { get; set; }

    /// <summary>Raised once, while everything is still there, when the game is about to end.</summary>
    public event Action? Quitting;

    /// <summary>Raised once after that, when all scenes are gone: for what must outlast their last words.</summary>
    public event Action? Ended;

    public bool IsOnItsThread => _thread.IsCurrent;

    /// <summary>The game on this thread, or the one whose background work this is.</summary>
    public static Game? Nearest => _onThisThread ?? Inherited.Value;

    internal Waits Waits { get; } = new();

    internal Intent Intent { get; } = new();

    /// <summary>A game without a window that has already started, for tests and bots.</summary>
    public static HeadlessGame Headless(GameSetup? setup = null) => HeadlessGame.Begin(setup ?? new());

    /// <summary>This game's one object of a kind, made on first use: the home of what would otherwise be a static field.</summary>
    public T State<T>() where T : class, new()
    {
        if (!_states.TryGetValue(typeof(T), out object? state))
            _states.Add(typeof(T), state = new T());
        return (T)state;
    }

    /// <summary>Any thread may ask for work to be done on the game's, at the beginning of the next frame.</summary>
    public void Post(Action work) => _thread.Post(static work => ((Action)work!)(), work);

    /// <summary>Awaiting this goes on at once on the game's thread, and in the next frame from any other.</summary>
    public ThreadSwitch SwitchToItsThread() => new(this);

    /// <summary>Takes the steps of <see cref="GameSetup.Start"/>.</summary>
    public void Start()
    {
        foreach (Action<Game> step in _setup.Start)
            step(this);
    }

    /// <summary>One turn of the world.</summary>
    public void Frame(float seconds)
    {
        Time.Advance(seconds, isStopped: !HasFocus);

        Waits.EndDue(Time);
        _thread.RunPosted();
        Scenes.LoadRequested();

        World.StartNew();
        World.Update();

        World.RemoveDestroyed();
        World.StartNew();
        for (int i = 0; i < _canvases.Count; i++)
            _canvases[i].LayOut();

        Sounds.EndFrame();
        Intent.EndFrame(IsPictureBehind ? 0 : seconds, isAwaited: Pointer.IsPressAwaited || Keyboard.IsInputAwaited);
        Pointer.EndFrame();
        Keyboard.EndFrame();
        Preferences.RetryFailedSave(seconds);
    }

    public virtual void Dispose()
    {
        Interlocked.Exchange(ref Quitting, null)?.Invoke();
        Scenes.UnloadAll();
        Interlocked.Exchange(ref Ended, null)?.Invoke();
        Preferences.Save();
        Occupy(_before.Game, _before.Context);
        GC.SuppressFinalize(this);
    }

    /// <summary>Files a canvas before the first one that covers it, or takes it out when it is switched off.</summary>
    internal void Sort(Canvas canvas)
    {
        _canvases.Remove(canvas);
        if (!canvas.IsActive)
            return;
        int place = _canvases.Count;
        while (place > 0 && _canvases[place - 1].Covers(canvas))
            place--;
        _canvases.Insert(place, canvas);
    }

    internal void WriteLog(LogEntry entry)
    {
        lock (_logLock)
        {
            foreach (Action<LogEntry> sink in _setup.LogSinks)
                sink(entry);
        }
    }

    static void Occupy(Game? game, SynchronizationContext? context)
    {
        Inherited.Value = _onThisThread = game;
        SynchronizationContext.SetSynchronizationContext(context);
    }
}
