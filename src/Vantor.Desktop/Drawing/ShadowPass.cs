/*
 * Renders depth as seen from the sun into a square texture for other shaders to compare against.
 * Draw aims a box-shaped view at the focus, collects the scenery and figures for it, and draws
 * them with two variants of one shader. Lend passes on the map with the matrix of the latest Draw,
 * so Draw has to come first.
 */
using Raylib_cs;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>Draws how deep the sun sees into the ground around the middle of the view.</summary>
sealed class ShadowPass : IDisposable
{
    const float SunDistance = 45, SpanStep = 8;

    readonly RenderTarget _map = new(hasColour: false);
    readonly ShaderProgram _scenery, _figures;
    readonly List<ScenerySquare> _squares = [];
    readonly List<Figure> _cast = [];
    readonly PixelSize _size;
    Frustum _sunView;

    public ShadowPass(Tier tier)
    {
        _scenery = new("caster.vert", "caster.frag", tier.Switches);
        _figures = new("caster.vert", "caster.frag", [.. tier.Switches, "FIGURE"]);
        _size = new(tier.ShadowMapSide, tier.ShadowMapSide);
        _map.Use(_size);
        // The compare setting goes to whichever texture is bound, so the depth texture is bound
        // just for that call.
        Rlgl.EnableTexture(_map.Depth.Id);
        OpenGL.CompareBoundTexture();
        Rlgl.DisableTexture();
    }

    public void Draw(Stage stage)
    {
        _sunView = Aim(stage);
        stage.Scenery.Collect(_sunView, stage.Sight, _squares);
        stage.Cast.Collect(_sunView, stage.Sight, _cast);
        _map.Use(_size);
        Rlgl.ClearScreenBuffers();
        _scenery.Use();
        _scenery.Set("toScreen", _sunView.ToScreen);
        foreach (ScenerySquare square in _squares)
            square.Draw(_sunView);
        _figures.Use();
        _figures.Set("toScreen", _sunView.ToScreen);
        foreach (Figure figure in _cast)
        {
            // Effects cast no shadow; other figures do if they are solid or veiled.
            if (figure is { IsEffect: false } and ({ IsSolid: true } or { IsVeiled: true }))
                figure.Draw(_figures, isPlain: true);
        }
    }

    /// <summary>Hands the map to the shader that is in use.</summary>
    public void Lend(ShaderProgram shader, int slot)
    {
        shader.Set("shadowMap", _map.Depth, slot);
        shader.Set("toShadowMap", _sunView.ToScreen);
    }

    public void Dispose()
    {
        _map.Dispose();
        _scenery.Dispose();
        _figures.Dispose();
    }

    /// <summary>The map moves by whole texels and grows in steps, or the edges of shadows would crawl with the camera.</summary>
    Frustum Aim(Stage stage)
    {
        // At a distance of 20, 38 units are needed and the span becomes 40; it stays 40 from about
        // 16.5 to 21.1.
        float span = MathF.Ceiling(((stage.View.Distance * 1.7f) + 4) / SpanStep) * SpanStep, texel = span / _size.Width;
        var turn = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, -stage.TowardsSun, Vector3.UnitZ);
        // Rounded after the turn, because the map's texels lie along the sun's axes and not the
        // world's.
        Vector3 middle = Vector3.Round(Vector3.Transform(stage.View.Focus, turn) / texel) * texel;
        // Puts the focus 45 units deep, halfway between the planes at 0 and 90, so casters on both
        // sides of it are caught.
        var shift = Matrix4x4.CreateTranslation(new Vector3(0, 0, SunDistance) - middle);
        return new(turn * shift * Matrix4x4.CreateOrthographicLeftHanded(span, span, 0, 2 * SunDistance));
    }
}
