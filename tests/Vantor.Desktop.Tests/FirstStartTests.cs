/*
 * Runs the real program on an X screen of its own, presses Enter until the log reports the town,
 * then checks the exit code, the console, the log and the saved files. ProgramRun starts the game
 * and lends its process to the callback, which does the pressing, while Reported rereads the log
 * in the temporary data folder. The screen must accept clients before the game starts, and it is
 * stopped last, whether or not the checks hold.
 */
using System.Diagnostics;
using Tessary.Platform.Desktop;

namespace Vantor.Desktop.Tests;

/// <summary>The shipped program as a new player meets it: in real time, with real keys, on a screen where no other test takes the focus.</summary>
public sealed class FirstStartTests : IDisposable
{
    const int MostPresses = 120;

    /// <summary>"That's me" can't be undone, and so takes no press in haste.</summary>
    static readonly TimeSpan BetweenPresses = TimeSpan.FromSeconds(1.2);

    static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    readonly DirectoryInfo _data = Directory.CreateTempSubdirectory();

    public void Dispose() => _data.Delete(recursive: true);

    [Fact]
    public void Enter_leads_with_Caps_Lock_on_from_the_first_start_to_the_town_and_the_console_stays_silent()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only here can a test press real keys.");
        var start = new ProcessStartInfo("Xvfb", "-displayfd 1 -screen 0 640x360x24 -noreset") { RedirectStandardOutput = true };
        using Process screen = Process.Start(start)!;
        try
        {
            // With -displayfd, Xvfb picks a free display number and prints it once it is ready, so
            // this read also waits for the screen.
            string display = $":{screen.StandardOutput.ReadLine()}";

            ProgramRun run = ProgramRun.Of(["--data", _data.FullName, "--size", "640x360"], variable: ("DISPLAY", display), meanwhile: game =>
            {
                SpinWait.SpinUntil(() => Reported().Contains("SessionStart") || game.HasExited, Patience);
                Command(display, "xdotool", "key Caps_Lock");
                // WaitForExit is the pause between presses and also ends the loop when the game
                // has died. All 120 presses take at least 144 seconds, which don't count towards
                // ProgramRun's own patience, as that starts after this callback.
                for (int presses = 0; presses < MostPresses && !game.WaitForExit(BetweenPresses) && !Reported().Contains("CityEntered"); presses++)
                    Command(display, "xdotool", "mousemove 320 20 keydown Return sleep 0.03 keyup Return");
                // A plain kill sends SIGTERM, which the game can answer by ending with code 0.
                // Process.Kill would end it by force, and the code would not be 0.
                Command(display, "sh", $"-c \"kill {game.Id}\"");
            });

            Assert.Equal(new(0, "", ""), run);
        }
        finally
        {
            Command(display: null, "sh", $"-c \"kill {screen.Id}\"");
        }

        Assert.All(["event SessionStart", "IntroComplete", "AvatarSelected", "CityEntered"], step => Assert.Contains(step, Reported()));
        Assert.True(File.Exists(Path.Combine(_data.FullName, "Production-Data", "player_data.json")));
        Assert.Contains("vantor_player_state_characterData", File.ReadAllText(Path.Combine(_data.FullName, "preferences.json")));
    }

    static void Command(string? display, string name, string arguments)
    {
        using Process command = Process.Start(new ProcessStartInfo(name, arguments) { Environment = { ["DISPLAY"] = display } })!;
        command.WaitForExit();
    }

    string Reported()
    {
        string log = Path.Combine(_data.FullName, LocalLog.FileName);
        if (!File.Exists(log))
            return "";

        // The game is still writing it.
        using var reader = new StreamReader(File.Open(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
