using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop.Hosting;

/// <summary>Brings Raylib's warnings into the game's log.</summary>
static unsafe class RaylibLog
{
    const string NoDisplay = "There is no display to open a window on. On a virtual one: xvfb-run -a -s \"-screen 0 1280x720x24\" ./play";
    const string NoGraphics = "No window could be opened: the game needs a graphics driver with OpenGL 3.3.";

    /// <summary>After these, Raylib crashes before it can say that the window has failed.</summary>
    const string NoOpenGL = "GLFW: Error: 65542", OldOpenGL = "GLFW: Error: 65543";

    public static void Listen()
    {
        try
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
            Raylib.SetTraceLogCallback(&Hear);
        }
        catch (DllNotFoundException error)
        {
            throw new CannotPlayException($"The graphics library can't be loaded on this machine. {error.Message}");
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* format, sbyte* arguments)
    {
        string text = Logging.GetLogMessage((nint)format, (nint)arguments);
        string? end = text switch
        {
            "GLFW: Failed to initialize GLFW" => NoDisplay,
            "GLFW: Failed to initialize Window" => NoGraphics,
            _ when text.StartsWith(NoOpenGL, StringComparison.Ordinal) || text.StartsWith(OldOpenGL, StringComparison.Ordinal) => NoGraphics,
            _ => null,
        };
        if (end is null)
        {
            // Having no sound card is no fault.
            Log.Write(new(text.StartsWith("AUDIO:", StringComparison.Ordinal) ? LogLevel.Info : LogLevel.Warning, text));
            return;
        }
        // Raylib would go on without a window and crash, and no exception can pass through it.
        Console.Error.WriteLine(end);
        Environment.Exit(2);
    }
}
