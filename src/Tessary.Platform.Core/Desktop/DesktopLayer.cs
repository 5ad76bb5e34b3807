using System.Text.Json;
using Tessary.Platform.Networking;

namespace Tessary.Platform.Desktop;

/// <summary>
/// All that the services of one game take from the world outside: settings, files, the network and the libraries that a phone would bring.
/// What is to be different must be set before the platform is built.
/// </summary>
public sealed class DesktopLayer
{
    readonly Game _game = Game.Current;
    readonly Dictionary<Type, object> _libraries = [];

    public DesktopLayer()
    {
        Files = _game.DataFolder is { } folder ? new DiskFiles(folder) : new MemoryFiles();
        Log = new(_game);
        Http = new(_game);
    }

    public static DesktopLayer Current => Game.Current.State<DesktopLayer>();

    /// <summary>Read strictly: a misspelt host would switch its service off without a word.</summary>
    public PlatformSettings Settings
    {
        get => field ??= _game.Assets.Json<PlatformSettings>(PlatformSettings.FileName, JsonSerializerOptions.Strict);
        set;
    }

    public ApplicationInfo Application { get; set; } = new("Game", "com.tessarystudios.game", "0.0.0", "");

    /// <summary>What stands for the make of a phone. The window names its kind of graphics here.</summary>
    public string DeviceModel { get; set; } = "Desktop";

    public IFiles Files { get; set; }
    public LocalLog Log { get; }
    public HttpTransport Http { get; }

    /// <summary>Facts about the computer, and the calls that only a phone needs.</summary>
    public IPlatformLibrary Platform => Library<IPlatformLibrary>(() => new DesktopPlatformLibrary(this, _game.Clock));

    /// <summary>The one library of a kind: <paramref name="shipped"/>, unless it was replaced.</summary>
    public T Library<T>(Func<T> shipped) where T : class
    {
        if (!_libraries.TryGetValue(typeof(T), out object? library))
            _libraries[typeof(T)] = library = shipped();
        return (T)library;
    }

    public void Replace<T>(T library) where T : class => _libraries[typeof(T)] = library;
}
