/*
 * Offers two scenes that each run one component against the game's server and show the log on
 * screen. PlatformFor builds a platform with a connection to a given server, while the scenes and
 * their components read the connection from Main.Platform. Of checks for it first, because
 * Connection throws when there is none.
 */
using System.Net;
using Tessary.Platform;
using Tessary.Platform.Metagame;
using Vantor.App;
using Vantor.Interface.Kit;
using Vantor.Prototypes.Interface;
using Vantor.Scenes._Test.BackendTest;

namespace Vantor.Prototypes.Experiments.Backend;

/// <summary>The scenes that try the way to the game's server. The game itself never has one: <c>--server HOST:PORT</c> gives it to them.</summary>
static class BackendScenes
{
    const string Stack = "devstack";

    const string Advice = "There is no server to ask. Name one with --server HOST:PORT, "
        + "and the service that logs the player in under \"Authentication\" in content/Platform.json.";

    public static IEnumerable<TestScene> All => [Of<BackendConnectionTest>("Ping"), Of<LogicServiceTest>("Logic service")];

    public static IMetagameConnection Connection =>
        Main.Platform?.MetagameConnection ?? throw new InvalidOperationException("The platform has no metagame connection.");

    /// <summary>The game's platform, and a connection that ends with the game.</summary>
    public static ITessaryPlatform PlatformFor(DnsEndPoint server)
    {
        ITessaryPlatform platform =
            GamePlatform.Builder(PlatformEnvironment.Production).WithMetagameConnection(server.Host, server.Port, Stack).Build();
        // Ties the connection's life to the current game, so a game must already be running when
        // this is called.
        Game.Current.Ended += platform.MetagameConnection!.Dispose;
        return platform;
    }

    static TestScene Of<T>(string title) where T : Component, new() => new(typeof(T).Name, scene =>
    {
        var lines = new Column { Spacing = Theme.Inner, Anchor = Anchor.Fill };
        KitScenes.Sheet(scene, new Column
        {
            Anchor = Anchor.Centre,
            Width = 1400,
            Spacing = Theme.Inner,
            Children = { new Label(title, Style.Title), new Board("inset") { Padding = Theme.Far, Children = { lines } } },
        });
        // Without a connection the scene shows the advice and leaves the component out, whose
        // start would otherwise throw.
        if (Main.Platform?.MetagameConnection is null)
        {
            lines.Children.Add(new Label(Advice, Style.Speech));
            return;
        }
        // The board comes before the component, so that it is already in the world when the
        // component's first log entries look for it.
        lines.Add<LogBoard>();
        scene.Child(typeof(T).Name).Add<T>();
    });
}
