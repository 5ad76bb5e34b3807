using Vantor.Desktop.Drawing;
using Vantor.Desktop.Interface;

namespace Vantor.Desktop.Hosting;

/// <summary>Draws a game into the window: what its cameras see, and its interface over that.</summary>
sealed class GameView : IDisposable
{
    readonly Game _game;
    readonly Display _display;
    readonly Window _window;
    readonly WorldBrush _brush;
    readonly FrameReader _reader;
    readonly InterfacePainter _interface;
    QualityTier _quality;
    Scene? _drawn;
    bool _isLoading, _mayLag;

    public GameView(Game game, Window window)
    {
        (_game, _display, _window) = (game, game.State<Display>(), window);
        _quality = _display.Quality;
        _brush = new(game.Assets, Tier.Of(_display));
        _reader = new(_brush);
        _interface = new(game.Assets, _brush.ViewOf);
    }

    public Window Window => _window;

    /// <summary>Whether the player still looks at the loading picture, or at the scene before, while the present one is drawn for the first time.</summary>
    public bool IsBehind { get; private set; }

    /// <summary>From now on other threads decode pictures, which may so come some frames late: good for play, and bad for a photograph.</summary>
    public void DecodeAside()
    {
        _mayLag = true;
        _interface.OrderPanels();
    }

    public void Draw()
    {
        bool wasLoading = _isLoading;
        _isLoading = _display.IsLoading;
        IsBehind = _isLoading || _game.Scenes.Current != _drawn;
        if (_isLoading)
        {
            _interface.Forget();
            if (!wasLoading)
                Memory.GiveBackNative();   // or the next scene would come on top of it
            _window.DrawLoadingPicture();
            return;
        }
        Read(paints: true);
        if (_game.Camera is null)
            _window.Clear();
        _window.BeginFlat();

        // The first picture of a scene is whole, and the player still looks at the one before while it is made.
        _interface.Draw(_game, _mayLag && !IsBehind);
        _drawn = _game.Scenes.Current;
        if (!wasLoading)
            return;
        _window.ForgetLoadingPicture();
        Memory.GiveBack();
    }

    /// <summary>Follows a frame that nobody will see, so that flames burn in the next one that is drawn.</summary>
    public void Skip() => Read(paints: false);

    public void Dispose()
    {
        _interface.Dispose();
        _brush.Dispose();
    }

    void Read(bool paints)
    {
        if (_quality != _display.Quality)
        {
            _quality = _display.Quality;
            _brush.ChangeTo(Tier.Of(_display));
        }
        _brush.Paints = paints;
        _brush.DropDestroyed();
        _reader.Draw(_game);
    }
}
