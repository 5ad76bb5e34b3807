/*
 * Draws the shown canvases of a game as trees of elements, in window pixels with premultiplied
 * blending. Draw saves the matrices, sets its own state, walks each tree and puts the state back.
 * Each element is drawn before its children, which inherit its opacity, glow and clip. The
 * painters for images and texts share one atlas, and texts hand their sprites to the image
 * painter. Since rlgl gathers quads into batches, state that affects them may change only after a
 * flush.
 */
using Raylib_cs;

namespace Vantor.Desktop.Interface;

/// <summary>Draws the canvases of a game over what is in the window. It needs an open window from its creation to its disposal.</summary>
sealed class InterfacePainter : IDisposable
{
    readonly Atlas _atlas = new();
    readonly TextureStore _textures;
    readonly ImagePainter _images;
    readonly TextPainter _texts;
    /// <summary>
    /// Set at the start of each Draw, for ClipTo to measure from the bottom of the window.
    /// </summary>
    Vector2 _window;

    /// <param name="viewOf">What the camera of a picture has drawn, if anything.</param>
    public InterfacePainter(Assets assets, Func<Engine.Camera, Texture2D?> viewOf)
    {
        _textures = new(assets);
        _images = new(assets, _atlas, _textures, viewOf);
        _texts = new(_atlas, _images);
    }

    /// <inheritdoc cref="TextureStore.OrderPanels"/>
    public void OrderPanels() => _textures.OrderPanels();

    /// <summary>Behind a loading picture: what the scene that was left has shown doesn't add to what the next one will.</summary>
    public void Forget()
    {
        _textures.Forget();
        _atlas.MakeRoom();
    }

    /// <summary>Fills the present viewport, which has <see cref="Game.WindowSize"/> pixels.</summary>
    /// <param name="mayLag">See <see cref="TextureStore.MayLag"/>.</param>
    public void Draw(Game game, bool mayLag)
    {
        (_window, _textures.MayLag) = (game.WindowSize, mayLag);
        // What is already batched belongs to the matrices in force until now, so it must be drawn
        // before they change.
        Rlgl.DrawRenderBatchActive();
        (Matrix4x4 projection, Matrix4x4 view) = (Rlgl.GetMatrixProjection(), Rlgl.GetMatrixModelview());
        Rlgl.SetMatrixProjection(Raymath.MatrixOrtho(0, _window.X, _window.Y, 0, 0, 1));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.DisableBackfaceCulling();   // a mirrored element shows its back
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);

        // Each element puts its own ToWindow in place of the identity; only the scale at rest,
        // opacity and glow are passed down.
        var start = new Placement(Matrix3x2.Identity, Canvas.PixelsPerUnitOf(_window), Opacity: 1, Glow: 0);
        for (int i = 0; i < game.Canvases.Count; i++)
        {
            if (game.Canvases[i].IsShown)
                Draw(game.Canvases[i].Root, start, clip: null);
        }

        // Changing the blend mode makes rlgl draw the batch, so this must come before culling and
        // the matrices are restored.
        Raylib.EndBlendMode();
        Rlgl.SetTexture(0);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetMatrixProjection(projection);
        Rlgl.SetMatrixModelView(view);
        _textures.EndFrame(game.Time.UnscaledElapsed);
    }

    public void Dispose()
    {
        _textures.Dispose();
        _atlas.Dispose();
    }

    void Draw(Element element, in Placement holder, Box? clip)
    {
        // Opacity multiplies, so 0.5 within 0.5 gives 0.25, while glow adds up. At zero opacity
        // the children are skipped too, as they could not show.
        Placement at = holder with { ToPixels = element.ToWindow, Opacity = holder.Opacity * element.Opacity, Glow = holder.Glow + element.Glow };
        if (at.Opacity <= 0 || at.Scale <= 0)
            return;
        DrawItself(element, at);

        Box? inner = clip;
        if (element.Clips)
        {
            // Snapped just as quads at rest are, so that the clip ends on the same pixels. The
            // overlap keeps a nested clip within its holder's.
            var own = Box.Between(Quads.Snap(at.PixelOf(Vector2.Zero)), Quads.Snap(at.PixelOf(element.Size)));
            ClipTo(inner = own.Overlap(clip ?? own));
        }
        foreach (Element child in element.Shown)
            Draw(child, at, inner);
        // Brings back the holder's clip, or none, before the next sibling is drawn.
        if (element.Clips)
            ClipTo(clip);
    }

    void DrawItself(Element element, in Placement at)
    {
        switch (element)
        {
            case Picture picture:
                _images.Draw(picture, at);
                break;
            case Label label:
                _texts.Draw(label, at);
                break;
            case Bar bar:
                _images.Draw(bar, at);
                break;
            case Stroke stroke:
                Curves.Line(stroke, at);
                break;
            // This overload of Quads.Draw takes finished inks and adds no glow.
            case Panel panel when panel.Colour.Alpha > 0 || panel.LowerColour.HasValue:
                Quads.Draw(Quads.Plain, Box.Unit, new(Vector2.Zero, panel.Size), at.Ink(panel.Colour), at.Ink(panel.LowerColour ?? panel.Colour), at);
                break;
        }
    }

    void ClipTo(Box? pixels)
    {
        // The scissor acts at the moment of drawing, so quads batched under the old clip must go
        // out first.
        Rlgl.DrawRenderBatchActive();
        if (pixels is not { } box)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        Rlgl.EnableScissorTest();
        // The scissor counts from the bottom: in a window 1080 high, a box that ends at 300 starts
        // at 780.
        Rlgl.Scissor((int)box.Corner.X, (int)(_window.Y - box.End.Y), (int)box.Size.X, (int)box.Size.Y);
    }
}
