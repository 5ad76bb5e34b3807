/*
 * Paints one frame of a stage by running its passes in a fixed order. Paint first draws the
 * shadows and collects the visible scenery and figures into two lists, which the later passes go
 * through. Solid things come first and fill the depth buffer, then the transparent ones are
 * blended over them. Passes hand on global state of the graphics card, such as depth comparison,
 * culling and colour mask, so each puts back what it changes. Shadows and the finishing pass exist
 * only on rich tiers.
 */
using Raylib_cs;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>Paints a stage at one quality: shadows, scenery, what lies on the ground, figures, what shines, and the finish.</summary>
sealed class StagePainter(Tier tier, Assets assets) : IDisposable
{
    /// <summary>
    /// The numbers by which rlgl knows the faces to cull.
    /// </summary>
    const int FrontFaces = 0, BackFaces = 1;
    const float InkThickness = 0.017f, MarkThickness = 0.04f;

    /// <summary>Metres by which something must be in front of the hero for his silhouette to show: grass and rubble aren't.</summary>
    const float SilhouetteAdvance = 1.1f;

    /// <summary>In metres. Seen from nearer than this, the outline lies a little deeper, or it would draw rings around eyes and nose.</summary>
    const float CloseUpDistance = 8, CloseUpInkDepth = 0.07f;

    static readonly Vector4 Ink = new(0.02f, 0.012f, 0.045f, 1), Silhouette = new(0.2f, 0.36f, 0.9f, 0.45f);

    readonly ShaderProgram _scenery = new("surface.vert", "surface.frag", tier.Switches);
    /// <summary>
    /// Built from the same two sources as the scenery's shader; the additional switch makes it the
    /// variant for figures.
    /// </summary>
    readonly ShaderProgram _figures = new("surface.vert", "surface.frag", [.. tier.Switches, "FIGURE"]);
    readonly ShaderProgram _hulls = new("hull.vert", "hull.frag", [.. tier.Switches, "FIGURE"]);
    readonly ShadowPass? _shadows = tier.IsRich ? new(tier) : null;
    readonly FinishPass? _finish = tier.IsRich ? new(tier) : null;
    readonly SpritePass _sprites = new(assets);
    readonly List<ScenerySquare> _squares = [];
    readonly List<Figure> _cast = [];

    public void Paint(Stage stage, PixelSize size)
    {
        // Sends what rlgl still holds in its batch, before the states it was meant for change.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableBackfaceCulling();
        // Comes before all passes that call Use, which lends the shadows to their shaders.
        _shadows?.Draw(stage);
        stage.Scenery.Collect(stage.View.Frustum, stage.Sight, _squares);
        stage.Cast.Collect(stage.View.Frustum, stage.Sight, _cast);

        // A background set on the camera wins. Otherwise a stage gets its haze, put through the
        // tone curve; only a rich tier leaves the last step of that to the finish.
        Colour back = stage.Camera.Background ?? (stage.IsPicture ? Colour.Clear : Tone.Develop(stage.Mood.Haze, isFinished: tier.IsRich));
        Clear(stage, size, back);
        DrawScenery(stage);
        OpenGL.Flush();
        SpritePass.DrawBoxes(stage);
        _sprites.DrawOnGround(stage, _cast, shadowStrength: tier.IsRich ? 0.3f : 0.55f);
        DrawSolidFigures(stage, heroes: false);
        OpenGL.Flush();
        // Depth now holds the scenery, the solid boxes and the other solid figures, but not yet
        // the hero, so what lies nearer than his silhouette is something that covers him.
        DrawSilhouettes(stage);
        DrawSolidFigures(stage, heroes: true);
        DrawOutlines(stage, ghosts: false);
        DrawTransparentFigures(stage, veiled: false);
        DrawOutlines(stage, ghosts: true);
        OpenGL.Flush();
        _sprites.DrawInAir(stage);
        DrawTransparentFigures(stage, veiled: true);
        DrawVeiledScenery(stage);

        Rlgl.DisableDepthTest();
        _finish?.Show(size, back, hasPerspective: stage.Camera.FlatHeight is null);
        // Blending on and depth test off are raylib's defaults, which its drawing after this
        // relies on.
        Rlgl.EnableColorBlend();
    }

    public void Dispose()
    {
        foreach (IDisposable? held in (IDisposable?[])[_scenery, _figures, _hulls, _shadows, _finish, _sprites])
            held?.Dispose();
    }

    void Clear(Stage stage, PixelSize size, Colour back)
    {
        // WorldBrush paints pictures at Tier.Low, which has no finishing pass, so they go straight
        // into the stage's own target.
        if (stage.IsPicture)
            stage.Target.Use(size);
        else if (_finish is not null)
            _finish.Begin(size);
        else
            RenderTarget.UseWindow(size);
        Rlgl.ClearColor(back.Red, back.Green, back.Blue, back.Alpha);
        Rlgl.ClearScreenBuffers();
    }

    /// <summary>
    /// Sets what is the same for a whole pass. It must run before DrawLit or DrawHull, which add
    /// only what differs from one thing to the next.
    /// </summary>
    void Use(ShaderProgram shader, Stage stage)
    {
        shader.Use();
        shader.Set("toScreen", stage.View.Frustum.ToScreen);
        shader.Set("eye", stage.View.Eye);
        shader.Set("sky", stage.Mood.Sky);
        shader.Set("bounce", stage.Mood.Bounce);
        shader.Set("sun", stage.Mood.Sun);
        shader.Set("towardsSun", stage.TowardsSun);
        shader.Set("haze", stage.Mood.Haze);
        shader.Set("remembered", stage.Remembered.ToShares().AsVector3());
        shader.Set("greyWeights", stage.GreyWeights);
        shader.Set("sightFrame", stage.Sight.Frame);
        shader.Set("sightMap", stage.Sight.Texture, slot: 1);
        _shadows?.Lend(shader, slot: 2);
    }

    void DrawScenery(Stage stage)
    {
        Use(_scenery, stage);
        foreach (ScenerySquare square in _squares)
        {
            if (square.Opacity >= 1)
                DrawLit(square, stage);
        }
    }

    /// <summary>What has faded comes last of all, since it must not hide even a spark.</summary>
    void DrawVeiledScenery(Stage stage)
    {
        foreach (ScenerySquare square in _squares)
        {
            if (square.Opacity >= 1)
                continue;
            Blending.Begin(OpenGL.SourceAlpha, stage);
            Use(_scenery, stage);
            // Lays down the depth of the square, then its colour. The second drawing meets its own
            // depth and passes, since equal depth counts as nearer.
            PaintOnlyDepth(true);
            DrawLit(square, stage);
            PaintOnlyDepth(false);
            DrawLit(square, stage);
            Blending.End();
        }
    }

    void DrawSilhouettes(Stage stage)
    {
        foreach (Figure figure in _cast)
        {
            if (figure is not { Layer: LayerNames.PlayerCharacters, IsEffect: false })
                continue;
            Blending.Begin(OpenGL.SourceAlpha, stage);
            Use(_hulls, stage);
            // Turns the depth test around, so only covered parts show. The hull is moved 1.1
            // forward: grass 0.5 in front then lies behind it and shows nothing, while a wall 2 in
            // front still covers it.
            OpenGL.PassDepthIf(OpenGL.Farther);
            DrawHull(figure, Silhouette, thickness: 0, SilhouetteAdvance);
            // The comparison holds for everything drawn later, so it must be put back.
            OpenGL.PassDepthIf(OpenGL.NearerOrEqual);
            Blending.End();
        }
    }

    /// <summary>The hero comes after his silhouette, which shows through all other figures but not through himself.</summary>
    void DrawSolidFigures(Stage stage, bool heroes)
    {
        Use(_figures, stage);
        foreach (Figure figure in _cast)
        {
            if (figure.IsSolid && (figure.Layer == LayerNames.PlayerCharacters) == heroes)
                DrawLit(figure, stage);
        }
    }

    static bool IsCloseUp(Stage stage, Figure figure) => Vector3.Distance(stage.View.Eye, figure.View.Position) < CloseUpDistance;

    /// <summary>An outline is the inside of a slightly larger copy. A ghost gets its own last, or it would shine through him.</summary>
    void DrawOutlines(Stage stage, bool ghosts)
    {
        Use(_hulls, stage);
        // Culling the front faces leaves the inside of the hull, which sticks out around the
        // figure. It is undone after the loop, or later things would show their insides.
        Rlgl.SetCullFace(FrontFaces);
        foreach (Figure figure in _cast)
        {
            // A figure that is neither solid nor a ghost gets no outline in either round.
            if (!(ghosts ? figure.IsGhost : figure.IsSolid))
                continue;
            // A mark replaces the ink, and effects can have one though they get no ink. Its colour
            // is squared and raised by half: a share of 0.5 becomes 0.375.
            if (figure.Mark?.ToShares() is { } mark)
                DrawHull(figure, (mark * mark * 1.5f) with { W = tier.IsRich ? 0.3f : 1 }, MarkThickness);
            else if (!figure.IsEffect)
                DrawHull(figure, Ink, InkThickness, advance: IsCloseUp(stage, figure) ? -CloseUpInkDepth : 0);
        }
        Rlgl.SetCullFace(BackFaces);
    }

    /// <summary>Depth comes first, so that only the front of a transparent thing shows and not the limbs behind it.</summary>
    static void PaintOnlyDepth(bool isOn)
    {
        // Depth is written in both modes; only the colour mask changes. A call with true needs one
        // with false after it, or no later colour would arrive.
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(!isOn, !isOn, !isOn, !isOn);
    }

    void DrawTransparentFigures(Stage stage, bool veiled)
    {
        foreach (Figure figure in _cast)
        {
            if (figure.IsSolid || figure.IsVeiled != veiled)
                continue;
            Blending.Begin(OpenGL.SourceAlpha, stage);
            Use(_figures, stage);
            // Effects skip the depth pass, so their own layers shine through each other.
            if (!figure.IsEffect)
            {
                PaintOnlyDepth(true);
                DrawLit(figure, stage);
                PaintOnlyDepth(false);
            }
            DrawLit(figure, stage);
            Blending.End();
        }
    }

    void DrawLit(ScenerySquare square, Stage stage)
    {
        // Lamps are chosen anew for each thing, by its bounds.
        stage.Lamps.Light(square.Bounds, _scenery);
        _scenery.Set("tint", Vector4.One with { W = square.Opacity });
        square.Draw(stage.View.Frustum);
    }

    void DrawLit(Figure figure, Stage stage)
    {
        stage.Lamps.Light(figure.Bounds, _figures);
        _figures.Set("flash", figure.View.Flash.ToShares());
        figure.Draw(_figures, isPlain: false);
    }

    /// <summary>
    /// A positive advance brings the hull towards the eye, a negative one pushes it deeper.
    /// </summary>
    void DrawHull(Figure figure, Vector4 ink, float thickness, float advance = 0)
    {
        _hulls.Set("ink", ink);
        _hulls.Set("thickness", thickness);
        _hulls.Set("advance", advance);
        figure.Draw(_hulls, isPlain: true);
    }
}
