using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// A game without a window, stepped by hand as fast as the processor allows.
/// What a window would only log as an error is thrown here, at the end of its frame.
/// </summary>
public sealed partial class HeadlessGame : Game
{
    const float UsualPatience = 30;

    readonly SteppedClock _clock;
    readonly ConcurrentQueue<LogEntry> _errors;

    HeadlessGame(GameSetup setup, SteppedClock clock, ConcurrentQueue<LogEntry> errors)
        : base(setup with { Clock = clock, LogSinks = [.. setup.LogSinks, entry => KeepIfError(entry, errors)] })
    {
        _clock = clock;
        _errors = errors;
    }

    /// <summary>Errors that contain one of these texts are expected, and fail nothing.</summary>
    public IReadOnlyList<string> Tolerated { get; set; } = [];

    /// <summary>Looks at the game after each frame, and may throw.</summary>
    public Action? FrameEnded { get; set; }

    /// <summary>The seconds of one frame.</summary>
    public float Step { get; set; } = 1f / 60;

    /// <summary>The wall clock. It moves with the frames, and jumps when it is set.</summary>
    public DateTimeOffset Now
    {
        get => _clock.Now;
        set => _clock.Now = value;
    }

    /// <summary>Where the player lives: in universal time, unless a test moves him.</summary>
    public TimeZoneInfo TimeZone
    {
        get => _clock.Zone;
        set => _clock.Zone = value;
    }

    /// <summary>Is a whole program: prints the log and returns the exit code, which is 1 after any error.</summary>
    public static int Play(GameSetup setup, Action<HeadlessGame> play)
    {
        try
        {
            using HeadlessGame game = Begin(setup with { LogSinks = [.. setup.LogSinks, ConsoleLog.Write] });
            play(game);
        }
        catch (LoggedErrorException)
        {
            return 1;
        }
        catch (Exception unlogged)
        {
            Console.Error.WriteLine(unlogged);
            return 1;
        }
        return 0;
    }

    public void RunFrame()
    {
        Now += TimeSpan.FromSeconds(Step);
        Frame(Step);
        ThrowLoggedErrors();
        FrameEnded?.Invoke();
    }

    public void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / Step); frames > 0; frames--)
            RunFrame();
    }

    /// <summary>Runs until something is true. Gives up after <paramref name="atMost"/> seconds of play.</summary>
    public void RunUntil(Func<bool> condition, float atMost = UsualPatience)
    {
        double deadline = Time.UnscaledElapsed + atMost;
        while (!condition())
        {
            if (Time.UnscaledElapsed >= deadline)
                throw new TimeoutException($"It didn't happen within {atMost} seconds of play.");
            RunFrame();
        }
    }

    /// <summary>Runs until a task has ended, and throws what it threw.</summary>
    public void RunUntilDone(Task task, float atMost = UsualPatience)
    {
        RunUntil(() => task.IsCompleted, atMost);
        task.GetAwaiter().GetResult();
    }

    /// <summary>Runs until a task has ended, and returns its result.</summary>
    public T RunUntilDone<T>(Task<T> task, float atMost = UsualPatience)
    {
        RunUntil(() => task.IsCompleted, atMost);
        return task.GetAwaiter().GetResult();
    }

    public override void Dispose()
    {
        base.Dispose();
        ThrowLoggedErrors();
    }

    internal static HeadlessGame Begin(GameSetup setup)
    {
        var game = new HeadlessGame(setup, new(), []);
        try
        {
            game.Start();
        }
        catch
        {
            game._errors.Clear();   // they must not hide the exception that is on its way
            game.Dispose();
            throw;
        }
        return game;
    }

    static void KeepIfError(LogEntry entry, ConcurrentQueue<LogEntry> errors)
    {
        if (entry.IsFault)
            errors.Enqueue(entry);
    }

    void ThrowLoggedErrors()
    {
        List<LogEntry>? faults = null;
        while (_errors.TryDequeue(out LogEntry? error))
        {
            if (!Tolerated.Any(error.Text.Contains))
                (faults ??= []).Add(error);
        }
        if (faults != null)
            throw new LoggedErrorException(faults);
    }
}
