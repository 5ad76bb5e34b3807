using Raylib_cs;
using Tessary.Platform.Desktop;
using Vantor.Desktop.Audio;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Hosting;

namespace Vantor.Evening;

/// <summary>Gives a game that somebody else steps its picture and its sound.</summary>
sealed class Showing
{
    /// <summary>Drawing takes far longer than playing, so only some frames are drawn, and those around the loading picture.</summary>
    const int FramesToAPicture = 10;

    readonly HeadlessGame _game;
    readonly Display _display;
    readonly GameView _view;
    readonly Speakers? _speakers;

    public Showing(Game game, Window window)
    {
        (_game, _display, _view, _speakers) = ((HeadlessGame)game, game.State<Display>(), new(game, window), Speakers.Open(game));
        _view.DecodeAside();
        game.Ended += End;
        game.Post(Show);
    }

    /// <summary>Before the game starts, since it chooses its quality by the driver.</summary>
    public static void Announce(Game game)
    {
        game.State<Display>().GraphicsCardName = OpenGL.Renderer;
        DesktopLayer.Current.DeviceModel = DeviceModel.For(OpenGL.Renderer);
    }

    /// <summary>The bot has no use for some of the town's screens, and they have the largest pictures.</summary>
    public void LeafThroughScreens()
    {
        foreach (Key screen in (Key[])[Key.M, Key.H, Key.K, Key.J])
        {
            _game.Strike(screen);
            _game.Run(2);
            _game.Strike(Key.Escape);
            _game.Run(1);
        }
    }

    /// <summary>Comes at the beginning of each frame, and shows the one before.</summary>
    void Show()
    {
        _speakers?.Play();
        if (_display.IsLoading || _game.Time.Frame % FramesToAPicture == 0)
        {
            Raylib.PollInputEvents();
            _view.Draw();
            _view.Window.Present();
        }
        _game.Post(Show);
    }

    void End()
    {
        _speakers?.Dispose();
        _view.Dispose();
    }
}
