using Vantor.Desktop.Drawing;
using Vantor.Desktop.Interface;

namespace Vantor.Desktop.Hosting;

/// <summary>Draws a game into the window: what its cameras see, and its interface over that.</summary>
sealed class GameView : IDisposable
{
    readonly Game _game;
    readonly Window _window;
    readonly WorldBrush _brush;
    readonly FrameReader _reader;
    readonly InterfacePainter _interface;
    QualityTier _quality;

    public GameView(Game game, Window window, QualityTier quality)
    {
        (_game, _window, _quality) = (game, window, quality);
        _brush = new(game.Assets, Tier.Of(quality));
        _reader = new(_brush);
        _interface = new(game.Assets, _brush.ViewOf);
    }

    public Window Window => _window;

    public void Draw()
    {
        if (_game.State<Display>().IsLoading)
        {
            _window.DrawLoadingPicture();
            return;
        }
        Read(paints: true);
        if (_game.Camera is null)
            _window.Clear();
        _window.BeginFlat();
        _interface.Draw(_game);
    }

    /// <summary>Follows a frame that nobody will see, so that flames burn in the next one that is drawn.</summary>
    public void Skip() => Read(paints: false);

    /// <summary>Draws one quality lower from now on, if there is one.</summary>
    public void StepDown()
    {
        if (_quality == QualityTier.Low)
            return;
        _brush.ChangeTo(Tier.Of(--_quality));
        Log.Info($"The frames come too slowly: going on at {_quality} quality.");
    }

    public void Dispose()
    {
        _interface.Dispose();
        _brush.Dispose();
    }

    void Read(bool paints)
    {
        _brush.Paints = paints;
        _brush.DropDestroyed();
        _reader.Draw(_game);
    }
}
