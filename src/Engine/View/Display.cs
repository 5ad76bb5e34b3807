namespace Engine;

/// <summary>What a game and its window tell each other. Each game has one: <c>game.State&lt;Display&gt;()</c>.</summary>
public sealed class Display
{
    /// <summary>As <see cref="TargetFrameRate"/>: the thrifty pace that spares a battery, as long as the machine runs on one.</summary>
    public const int DefaultFrameRate = -1;

    const int Thrifty = 30, Fastest = 60;

    int _loads;

    /// <summary>The window follows it from picture to picture. Only the game's quality settings set it.</summary>
    public QualityTier Quality { get; set; }

    /// <summary>The switches that a game has set for all materials. The window takes them up with each new <see cref="Quality"/>.</summary>
    public ISet<string> ShaderKeywords { get; } = new HashSet<string>();

    /// <summary>As the window's driver calls it.</summary>
    public string GraphicsCardName { get; set; } = "";

    /// <summary>Of the screen, in pictures a second, as the window reports it.</summary>
    public int RefreshRate { get; set; } = Fastest;

    /// <summary>The frames a second that the game asks for.</summary>
    public int TargetFrameRate { get; set; } = Fastest;

    /// <summary>Whether the window knows that no battery is being drained.</summary>
    public bool IsPluggedIn { get; set; }

    /// <summary>The frames a second that it gets at best. Software rendering stays thrifty at the socket too: it would take every core.</summary>
    public int FrameRate =>
        Math.Min(Fastest, TargetFrameRate > 0 ? TargetFrameRate : IsPluggedIn && Quality > QualityTier.Low ? RefreshRate : Thrifty);

    /// <summary>Whether the window shows its loading picture in place of the game.</summary>
    public bool IsLoading => _loads > 0;

    /// <summary>The window puts it on the system's clipboard after this frame, and takes it away here.</summary>
    public string? TextToCopy { get; set; }

    /// <summary>The window goes out of sight after this frame, and takes the wish away here.</summary>
    public bool IsToMinimise { get; set; }

    /// <summary>The window closes after this frame.</summary>
    public bool IsToClose { get; set; }

    /// <summary>
    /// Goes on when the loading picture is on the screen, where it stays until the result is disposed.
    /// <code>using (await display.ShowLoading(token)) BuildTheLevel();</code>
    /// </summary>
    public async Task<IDisposable> ShowLoading(CancellationToken token)
    {
        var load = new Load(this);
        try
        {
            // Asked for between two frames, as by a click, the first wait ends before anything is drawn.
            await Frame.Next(token);
            await Frame.Next(token);
            return load;
        }
        catch (OperationCanceledException)
        {
            load.Dispose();
            throw;
        }
    }

    sealed class Load : IDisposable
    {
        Display? _display;

        public Load(Display display) => (_display = display)._loads++;

        public void Dispose()
        {
            _display?._loads -= 1;
            _display = null;
        }
    }
}
