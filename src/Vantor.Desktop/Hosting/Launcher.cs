/*
 * Run checks the options, prepares the data folder, the log and the window, and hands a completed
 * setup to Start. Start creates the game and its view, then takes a picture, measures or plays, as
 * the options say. Log entries go through Record, which also remembers whether a fault occurred,
 * and Run turns that or an exception into the exit code. The window outlives the try block, so
 * that a failure can still be shown in it.
 */
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.Desktop.Graphics;
using Vantor.Prototypes;
using Vantor.Tessary;

namespace Vantor.Desktop.Hosting;

/// <summary>From the command line to a running game, and from whatever goes wrong to a sentence.</summary>
static class Launcher
{
    const string LogName = "log.txt";

    /// <summary>Returns the exit code. Pictures and measurements fail when an error was logged.</summary>
    public static int Run(Options options)
    {
        // This check and the next two steps come before the window and outside the try block, so
        // their exceptions go to the caller instead of becoming an exit code.
        if (options.Scene is { } scene && !TestScenes.Setup.Scenes.ContainsKey(scene))
            throw new CannotPlayException($"There is no scene '{scene}'. '--scenes' lists them.");
        var content = new Assets(new GameSetup().ContentFolder);
        if (!Directory.Exists(content.Folder))
            throw new CannotPlayException($"The game's content is missing: there is no folder '{content.Folder}'.");
        // Null means that nothing is kept: no log file, no lock on the folder, and no log path in
        // the failure message.
        string? dataFolder = MakeDataFolder(options);
        using LogFile? logFile = dataFolder is null ? null : new(Path.Combine(dataFolder, LogName));
        bool hasErrors = false;

        Rehearsal.Begin();
        using var window = new Window(options.Size, content, options.IsPlayed);
        // The folder is reserved inside, so that a second game's refusal is shown in the window
        // like other failures. The reservation ends before the catch block runs.
        try
        {
            using FolderLock? reservation = dataFolder is null ? null : Reserve(dataFolder);
            if (options.Picture is null)
                window.ShowLoadingPicture();
            if (options.IsPlayed)
                Precompiler.Begin();
            GameSetup setup = options.Scene is null ? VantorGame.Setup : TestScenes.Opening(options.Scene, options.Server);
            // Record joins the sinks that the setup already has, so that errors logged during the
            // game reach hasErrors.
            Start(options, window, setup with { DataFolder = dataFolder, WindowSize = window.Size.Vector, LogSinks = [.. setup.LogSinks, Record] });
            return hasErrors && !options.IsPlayed ? 1 : 0;
        }
        catch (Exception error)
        {
            // A CannotPlayException explains itself, so its details are left out of the log; other
            // exceptions are recorded whole.
            Record(new(LogLevel.Error, error.Message, Error: error is CannotPlayException ? null : error));
            // A table's reader tells its whole inner state, which would leave no room for what to do.
            string cause = error.InnerException?.Message is { } line && !line.Contains('\n') ? $"\n\n{line}" : "";
            string advice = error is BrokenContentException
                ? $"{cause}\n\nIf you changed it, mend it. Otherwise please install the game again. Your save is safe."
                : "";
            // Pictures and measurements don't open this message. Their error has already reached
            // the console through Record.
            if (options.IsPlayed)
                window.ShowFailure(error.Message + advice, dataFolder is null ? null : Path.Combine(dataFolder, LogName));
            return 1;
        }

        void Record(LogEntry entry)
        {
            // The file gets entries of every level, the console only warnings and worse.
            logFile?.Write(entry);
            hasErrors |= entry.IsFault;
            if (entry.Level >= LogLevel.Warning)
                ConsoleLog.Write(entry);
        }
    }

    static void Start(Options options, Window window, GameSetup setup)
    {
        // Declared before the view, and so disposed after it.
        using var game = new Game(setup);
        Display display = game.State<Display>();
        (display.GraphicsCardName, display.RefreshRate) = (OpenGL.Renderer, window.RefreshRate);
        DesktopLayer.Current.DeviceModel = DeviceModel.For(OpenGL.Renderer);
        game.Start();
        // Comes after the start and before the view, whose constructor reads the quality. Without
        // an Instance the choice has no effect.
        if (options.Quality is { } quality)
            Quality.Instance?.SetQuality(quality);
        Log.Info($"Drawing with {OpenGL.Renderer} at {display.Quality} quality.");

        using var view = new GameView(game, window);
        // If both are asked for, the picture wins and nothing is measured.
        if (options.Picture is { } file)
            Photograph.Take(game, view, options.After, file);
        else if (options.MeasuredFrames is { } frames)
            Console.WriteLine(Measurement.Take(game, view, options.After, frames));
        else
            Play(game, view, window, mayStepDown: options.Quality is null);
    }

    static void Play(Game game, GameView view, Window window, bool mayStepDown)
    {
        // Only play allows late pictures. It may lower the quality by itself only if the player
        // chose none.
        view.DecodeAside();
        using var loop = new PlayLoop(game, view, window, mayStepDown);
        loop.Run();
    }

    static FolderLock Reserve(string dataFolder) => FolderLock.TryTake(dataFolder) ?? throw new CannotPlayException(
        $"{Window.Title} is already running, and two games would overwrite each other's saves. Go on in the other window, or close it first.");

    /// <summary>Scenes that open alone keep nothing, unless they are given a folder.</summary>
    static string? MakeDataFolder(Options options)
    {
        if (options is { DataFolder: null, Scene: not null })
            return null;
        // DoNotVerify gives the path even if that folder doesn't exist yet; CreateDirectory then
        // makes the missing parents too.
        string usual = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        string folder = options.DataFolder ?? Path.Combine(usual, Window.Title);
        try
        {
            // An existing folder is fine, and a relative one comes back as a full path.
            return Directory.CreateDirectory(folder).FullName;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new CannotPlayException($"The folder for saves, '{folder}', can't be made. {error.Message} Name another with '--data FOLDER'.");
        }
    }
}
