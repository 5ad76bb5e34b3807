using Tessary.Platform;
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.Tessary;

namespace Vantor.Desktop.Hosting;

/// <summary>
/// Builds the platform once for nothing, on a spare core while the window opens. Nearly all that the first build costs is the compiling
/// of its code and of its JSON readers, so the real one takes a few milliseconds. This one has no files and no server.
/// </summary>
static class Rehearsal
{
    public static void Begin()
    {
        if (Environment.ProcessorCount > 1)
            new Thread(TryBuild) { IsBackground = true, Name = nameof(Rehearsal) }.Start();
    }

    static void TryBuild()
    {
        try
        {
            using HeadlessGame game = Game.Headless();
            DesktopLayer.Current.Log.Written += line => line.ToJson();
            Quality.Initialize();
            using ITessaryPlatform platform = GamePlatform.Build(PlatformEnvironment.Production);
            game.RunFrame();
            game.RunFrame();
        }
        catch (Exception error)
        {
            Log.Trace($"The real start will meet the same trouble, and report it. {error}");
        }
    }
}
