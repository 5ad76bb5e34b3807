using System.Collections.Concurrent;
using System.Diagnostics;

namespace Loopback;

/// <summary>Dunst, a real notification service, on a session bus and a screen of its own: nothing shows on the developer's desktop.</summary>
public sealed class NotificationDaemon : IDisposable
{
    // Without the time-out of 0 messages would go by themselves. A line of input makes the shell restart the service,
    // and the end of the input makes it end the service, also if the tests crash.
    const string Script = """
        until [ "$ended" ]; do
            printf '[urgency_normal]\ntimeout = 0\n' | stdbuf -oL dunst -config - -print &
            echo "$DBUS_SESSION_BUS_ADDRESS"
            read -r _ || ended=yes
            kill $!
            wait $!
        done
        """;

    static readonly string[] Commands = ["xvfb-run", "dbus-run-session", "dbus-send", "dunst", "dunstctl", "notify-send"];

    readonly Process _session;
    readonly ConcurrentQueue<string> _printed = [];

    public NotificationDaemon(HeadlessGame game)
    {
        ProcessStartInfo start = new("xvfb-run", ["--auto-servernum", "dbus-run-session", "--", "sh", "-c", Script]);
        start.RedirectStandardInput = start.RedirectStandardOutput = start.RedirectStandardError = true;
        start.Environment.Remove("WAYLAND_DISPLAY");
        _session = Process.Start(start)!;
        _session.OutputDataReceived += (_, line) => _printed.Enqueue(line.Data ?? "");
        _session.BeginOutputReadLine();
        _session.BeginErrorReadLine();

        game.Await(() => !_printed.IsEmpty);
        Bus = _printed.First();
        AwaitService(game);
    }

    /// <summary>Why a test that needs the service has to be skipped here; null if it needn't.</summary>
    public static string? Lack => Commands.FirstOrDefault(command => !IsInstalled(command)) is { } missing ? $"'{missing}' isn't installed." : null;

    public string Bus { get; }

    /// <summary>The service's own account of all that it has shown, with lines such as "summary: 'Hello'".</summary>
    public string Printed => string.Join('\n', _printed);

    public int OnScreen => int.Parse(Ask("dunstctl", "count", "displayed"));

    /// <summary>Only the service: bus and screen stay.</summary>
    public void Restart(HeadlessGame game)
    {
        int printed = _printed.Count;
        _session.StandardInput.WriteLine();
        game.Await(() => _printed.Skip(printed).Contains(Bus));
        AwaitService(game);
    }

    public void Dispose()
    {
        _session.StandardInput.Close();
        if (!_session.WaitForExit(TimeSpan.FromSeconds(30)))
            _session.Kill(entireProcessTree: true);
        _session.Dispose();
    }

    static bool IsInstalled(string command) =>
        (Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, command)));

    /// <summary>Whoever calls before the service has its name makes the bus start a second one.</summary>
    void AwaitService(HeadlessGame game) => game.Await(() => Ask("dbus-send", "--session", "--print-reply", "--dest=org.freedesktop.DBus", "/",
        "org.freedesktop.DBus.NameHasOwner", "string:org.freedesktop.Notifications").Contains("true"));

    string Ask(string command, params string[] arguments)
    {
        ProcessStartInfo start = new(command, arguments) { RedirectStandardOutput = true, Environment = { ["DBUS_SESSION_BUS_ADDRESS"] = Bus } };
        using Process process = Process.Start(start)!;
        return process.StandardOutput.ReadToEnd();
    }
}
