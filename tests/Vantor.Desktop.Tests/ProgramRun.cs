/*
 * Starts the built program through dotnet, collects what it writes and waits for its end. A caller
 * may set one variable, take the display away or act on the running process; Succeeded then turns
 * a non-zero exit code into a failed test that shows the errors.
 */
using System.Diagnostics;

namespace Vantor.Desktop.Tests;

/// <summary>One run of the real program, from its start to its end.</summary>
sealed record ProgramRun(int ExitCode, string Output, string Errors)
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    public static ProgramRun Of(
        string[] arguments, bool hasDisplay = true, (string Name, string Value)? variable = null, Action<Process>? meanwhile = null)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Vantor.Desktop.dll"), .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Null removes a variable from the child's environment.
        if (!hasDisplay)
            start.Environment["DISPLAY"] = start.Environment["WAYLAND_DISPLAY"] = null;
        if (variable is var (name, value))
            start.Environment[name] = value;
        using Process program = Process.Start(start)!;
        // Both streams are read from the start, as a full pipe would block the program and it
        // would never end.
        Task<string> output = program.StandardOutput.ReadToEndAsync(), errors = program.StandardError.ReadToEndAsync();
        meanwhile?.Invoke(program);
        // The three minutes begin only when the callback has returned.
        if (program.WaitForExit(Patience))
            return new(program.ExitCode, output.Result, errors.Result);
        program.Kill();
        throw new TimeoutException($"The program is still running after {Patience}.");
    }

    public ProgramRun Succeeded()
    {
        Assert.True(ExitCode == 0, $"The program ended with {ExitCode}: {Errors}");
        return this;
    }
}
