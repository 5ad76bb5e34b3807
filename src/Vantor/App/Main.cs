using Tessary.Platform;
using Vantor.Backend.Services.Dotnet.Logic;

namespace Vantor.App;

/// <summary>The root of the application: it outlives all scenes and holds the ways to the world outside.</summary>
public sealed class Main : Component
{
    /// <summary>Null is a normal state: the game needs none of the services.</summary>
    public static ITessaryPlatform? Platform
    {
        get => Game.Current.State<Roots>().Platform;
        internal set => Game.Current.State<Roots>().Platform = value;
    }

    /// <summary>Created at the start of the game; in a scene that opens alone, when it is first asked for.</summary>
    public static Main Instance => Game.Current.State<Roots>().Main ??= Game.Current.Scenes.Persistent.Child("Main").Add<Main>();

    public LogicService LogicService { get; } = new(Platform?.MetagameConnection);

    sealed class Roots
    {
        public ITessaryPlatform? Platform { get; set; }
        public Main? Main { get; set; }
    }
}
