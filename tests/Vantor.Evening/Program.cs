using System.Diagnostics;
using Vantor.App;
using Vantor.Bot;
using Vantor.Bot.Lives;
using Vantor.Desktop.Hosting;
using Vantor.Evening;

// The bot plays so many runs in one go in the real window, as fast as it can be drawn. What does the process grow to?
// xvfb-run -a dotnet run -c Release --project tests/Vantor.Evening -- 25
int runs = args is [string count] ? int.Parse(count) : 25;
DirectoryInfo saves = Directory.CreateTempSubdirectory("vantor-evening");
using var window = new Window(new(1280, 720), new(VantorGame.Setup.ContentFolder), isPlayed: true);
window.ShowLoadingPicture();
Precompiler.Begin();

Showing showing = null!;   // set by the start of the game
var life = new Life(Temper.Careful, seed: 1, saves.FullName)
{
    RunsPerEvening = runs,
    Setup = VantorGame.Setup with
    {
        WindowSize = window.Size.Vector,
        Start = [Showing.Announce, .. VantorGame.Setup.Start, game => showing = new(game, window)],
    },
};
bool isOver = false;
life.PlayUntil(() =>
{
    if (isOver)   // he asks twice before he stops
        return true;
    string inRun = TakePeak();
    showing.LeafThroughScreens();
    Console.WriteLine($"{life.Runs.Count,3} runs, {life.Diary.Played:h\\:mm}: at most {inRun}, then {TakePeak()} with the town's screens");
    return isOver = life.Runs.Count >= runs;
});
saves.Delete(recursive: true);

// The most that the process has held since the last call. Only Linux can begin to count anew.
static string TakePeak()
{
    using var process = Process.GetCurrentProcess();
    string peak = $"{process.PeakWorkingSet64 >> 20} MB";
    if (OperatingSystem.IsLinux())
        File.WriteAllText("/proc/self/clear_refs", "5");
    return peak;
}
