using System.ComponentModel;
using System.Diagnostics;

namespace Tessary.Platform.Desktop;

/// <summary>
/// Shows messages through the desktop's own command. The commands run one after the other on pool threads, and get what they are to show
/// as arguments or variables, never as part of a script. Only on Linux can a message be taken back.
/// </summary>
/// <param name="sessionBus">The address of another desktop than the player's.</param>
public sealed class CommandNotifier(string appName, string? sessionBus = null) : INotifier
{
    const string WindowsBalloon = """
        Add-Type -AssemblyName System.Windows.Forms, System.Drawing
        $icon = New-Object System.Windows.Forms.NotifyIcon -Property @{ Icon = [System.Drawing.SystemIcons]::Information; Visible = $true }
        $icon.ShowBalloonTip(10000, $env:REMINDER_TITLE, $env:REMINDER_TEXT, 'None')
        Start-Sleep 10
        $icon.Dispose()
        """;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    /// <summary>Ends when all that was asked for so far is done.</summary>
    public Task Idle { get; private set; } = Task.CompletedTask;

    public Task<string?> Show(string title, string text) => LineUp(async () =>
        uint.TryParse(await Run(CommandToShow(title, text)), out uint number) && await NameDesktop() is { } desktop ? $"{number} {desktop}" : null);

    public void TakeBack(string message) => LineUp(async () =>
    {
        if (message.Split(' ', 2) is [string number, string desktop] && desktop == await NameDesktop())
            await Call("org.freedesktop.Notifications", "/org/freedesktop/Notifications", "CloseNotification", $"uint32:{number}");
        return message;
    }).Drop();

    /// <summary>The command reads backslashes in a text as escapes, and the desktop reads what is left as markup.</summary>
    static string Literally(string text) => text.Replace(@"\", @"\\").Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");

    ProcessStartInfo CommandToShow(string title, string text)
    {
        if (OperatingSystem.IsWindows())
        {
            // By its bare name, one in the folder from which the game was started would come first.
            string powerShell = Path.Combine(Environment.SystemDirectory, @"WindowsPowerShell\v1.0\powershell.exe");
            return new(powerShell, ["-NoProfile", "-NonInteractive", "-Command", WindowsBalloon])
            {
                Environment = { ["REMINDER_TITLE"] = title, ["REMINDER_TEXT"] = text },
            };
        }
        return OperatingSystem.IsMacOS()
            ? new("osascript", ["-e", "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run", "--", title, text])
            : new("notify-send", ["--app-name", appName, "--print-id", "--", title, Literally(text)]);
    }

    /// <summary>
    /// A service that was restarted counts its messages anew, so an old number may be that of a stranger's. The bus gives each owner
    /// of the service's name an id, and begins anew with those when it is restarted itself.
    /// </summary>
    async Task<string?> NameDesktop() =>
        await AskBus("GetNameOwner", "string:org.freedesktop.Notifications") is { } owner && await AskBus("GetId") is { } bus ? $"{owner} {bus}" : null;

    Task<string?> AskBus(string method, params string[] arguments) => Call("org.freedesktop.DBus", "/", method, arguments);

    Task<string?> Call(string service, string path, string method, params string[] arguments) => Run(new("dbus-send",
        ["--session", "--print-reply=literal", $"--dest={service}", path, $"{service}.{method}", .. arguments]));

    Task<string?> LineUp(Func<Task<string?>> work)
    {
        Task<string?> turn = Idle.ContinueWith(_ => work(), TaskScheduler.Default).Unwrap();
        Idle = turn;
        return turn;
    }

    /// <summary>Returns what the command printed, or null if it failed. Many computers lack it or its service, so that is no error.</summary>
    async Task<string?> Run(ProcessStartInfo command)
    {
        command.RedirectStandardOutput = command.RedirectStandardError = command.CreateNoWindow = true;
        if (sessionBus is not null)
            command.Environment["DBUS_SESSION_BUS_ADDRESS"] = sessionBus;
        using var process = new Process { StartInfo = command };
        try
        {
            process.Start();
            Task<string> printed = process.StandardOutput.ReadToEndAsync(), complaint = process.StandardError.ReadToEndAsync();
            await Task.WhenAll(printed, complaint, process.WaitForExitAsync()).WaitAsync(Patience);
            return process.ExitCode == 0 ? (await printed).Trim() : GiveUp($"ended with {process.ExitCode}: {(await complaint).Trim()}");
        }
        catch (Win32Exception missing)
        {
            return GiveUp($"couldn't be started: {missing.Message}");
        }
        catch (TimeoutException)
        {
            process.Kill();
            return GiveUp("didn't answer");
        }

        string? GiveUp(string why)
        {
            Log.Info($"[Notification] '{command.FileName}' {why}");
            return null;
        }
    }
}
