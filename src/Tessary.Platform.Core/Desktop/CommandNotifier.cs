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

    /// <summary>The desktop's numbers for what it shows. Only the work in line touches them.</summary>
    readonly List<uint> _shown = [];

    /// <summary>Ends when all that was asked for so far is done.</summary>
    public Task Idle { get; private set; } = Task.CompletedTask;

    public void Show(string title, string text) => LineUp(async () =>
    {
        if (uint.TryParse(await Run(CommandToShow(title, text)), out uint number))
            _shown.Add(number);
    });

    public void TakeBackAll() => LineUp(async () =>
    {
        foreach (uint number in _shown)
        {
            await Run(new("dbus-send",
            [
                "--session", "--print-reply", "--dest=org.freedesktop.Notifications", "/org/freedesktop/Notifications",
                "org.freedesktop.Notifications.CloseNotification", $"uint32:{number}",
            ]));
        }
        _shown.Clear();
    });

    /// <summary>The command reads backslashes in a text as escapes, and the desktop reads what is left as markup.</summary>
    static string Literally(string text) => text.Replace(@"\", @"\\").Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");

    ProcessStartInfo CommandToShow(string title, string text)
    {
        if (OperatingSystem.IsWindows())
        {
            return new("powershell", ["-NoProfile", "-NonInteractive", "-Command", WindowsBalloon])
            {
                Environment = { ["REMINDER_TITLE"] = title, ["REMINDER_TEXT"] = text },
            };
        }
        return OperatingSystem.IsMacOS()
            ? new("osascript", ["-e", "on run argv\ndisplay notification (item 2 of argv) with title (item 1 of argv)\nend run", "--", title, text])
            : new("notify-send", ["--app-name", appName, "--print-id", "--", title, Literally(text)]);
    }

    /// <summary>In line, a message that is taken back at once is first shown and then gone, not the other way round.</summary>
    void LineUp(Func<Task> work)
    {
        Idle = Idle.ContinueWith(_ => work(), TaskScheduler.Default).Unwrap();
        Idle.Drop();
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
            return process.ExitCode == 0 ? await printed : GiveUp($"ended with {process.ExitCode}: {(await complaint).Trim()}");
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
