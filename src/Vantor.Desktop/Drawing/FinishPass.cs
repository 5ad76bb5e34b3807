using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>Catches the scene in a texture and brings it to the window with bloom, inked creases and smooth edges.</summary>
sealed class FinishPass(Tier tier) : IDisposable
{
    /// <summary>Bloom is made at this height in any window, so that it is equally wide in all of them.</summary>
    const float BloomHeight = 180;

    /// <summary>The pixels of taller windows are too small for oversampling to show.</summary>
    const int TallestOversampled = 1200;

    readonly RenderTarget _scene = new(), _bloom = new(hasDepth: false), _halfway = new(hasDepth: false);
    readonly ShaderProgram _gather = new("cover.vert", "bloom.frag", "FIRST"), _spread = new("cover.vert", "bloom.frag");
    readonly ShaderProgram _finish = new("cover.vert", "finish.frag");
    readonly GpuMesh _cover = new([Corner(-1, -1), Corner(3, -1), Corner(-1, 3)], [0, 1, 2]);

    public void Begin(PixelSize window) => _scene.Use(window.Times(IsOversampled(window) ? 2 : 1));

    public void Show(PixelSize window, Colour backdrop, bool hasPerspective)
    {
        PixelSize small = window.Times(BloomHeight / window.Height);
        Blur(_gather, _scene, _halfway, small, new(1, 0));
        Blur(_spread, _halfway, _bloom, small, new(0, 1));
        Blur(_spread, _bloom, _halfway, small, new(2, 0));
        Blur(_spread, _halfway, _bloom, small, new(0, 2));

        RenderTarget.UseWindow(window);
        _finish.Use();
        _finish.Set("scene", _scene.Colour, slot: 3);
        _finish.Set("depth", _scene.Depth, slot: 4);
        _finish.Set("bloom", _bloom.Colour, slot: 5);
        _finish.Set("bloomStrength", tier.Bloom);
        _finish.Set("backdrop", backdrop.ToShares().AsVector3());
        _finish.Set("pixelSize", Vector2.One / window.Vector);
        _finish.Set("depthRange", new Vector2(hasPerspective ? Viewpoint.Near : Viewpoint.Far, Viewpoint.Far));
        _finish.Set("smoothing", IsOversampled(window) ? 0f : 1f);
        _cover.Draw();
    }

    public void Dispose()
    {
        foreach (IDisposable held in (IDisposable[])[_scene, _bloom, _halfway, _gather, _spread, _finish, _cover])
            held.Dispose();
    }

    static Vertex Corner(float x, float y) => new() { Point = new(x, y, 0) };

    bool IsOversampled(PixelSize window) => tier.IsOversampled && window.Height <= TallestOversampled;

    void Blur(ShaderProgram shader, RenderTarget from, RenderTarget to, PixelSize size, Vector2 pixels)
    {
        to.Use(size);
        shader.Use();
        shader.Set("source", from.Colour, slot: 3);
        shader.Set("direction", pixels / size.Vector);
        _cover.Draw();
    }
}
