/*
 * Draws textured quads straight through rlgl, in three rounds that StagePainter calls at different
 * points of a frame: boxes, things on the ground, things in the air. Each round sets up matrices,
 * culling and blending in Begin, sends its quads in world space, and has End draw them and put the
 * state back. Colours go out multiplied by their alpha, to match the textures of SpriteImages,
 * which this class owns.
 */
using Raylib_cs;
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Stages;

namespace Vantor.Desktop.Drawing;

/// <summary>Draws what is flat and unlit: boxes; soft shadows and decals on the ground; lines, particles and halos in the air.</summary>
sealed class SpritePass(Assets assets) : IDisposable
{
    /// <summary>Clears the uneven slabs of a floor.</summary>
    const float AboveGround = 0.08f;

    /// <summary>In metres. The shadow of a figure that sinks into the ground is gone by then.</summary>
    const float ShadowlessDepth = 0.5f;

    const float HaloShareOfRange = 0.16f;

    static readonly Vector3 ShadowColour = new(0.02f, 0.01f, 0.06f);

    readonly SpriteImages _images = new(assets);

    /// <summary>Solid boxes hide what is drawn behind them later, so they come before the transparent ones.</summary>
    public static void DrawBoxes(Stage stage)
    {
        if (stage.Boxes.Count == 0)
            return;
        DrawBoxes(stage, solid: true);
        DrawBoxes(stage, solid: false);
    }

    public void DrawOnGround(Stage stage, List<Figure> figures, float shadowStrength)
    {
        Begin(stage);
        foreach (Figure figure in figures)
        {
            if (figure.View.ShadowRadius <= 0 || stage.IsPicture)
                continue;
            Vector3 place = figure.View.Position;
            // The length of the matrix's X row is the object's scale, so a figure of twice the
            // size casts twice the shadow.
            float radius = 1.5f * figure.View.ShadowRadius * figure.View.Object.WorldMatrix.X.Length();
            // At a height of -0.25 this is 0.5, at -0.5 and below 0, and on or above the ground 1.
            float unburied = Math.Clamp(1 + (place.Y / ShadowlessDepth), 0, 1);
            Vector4 colour = new(ShadowColour, shadowStrength * unburied * figure.Opacity * stage.Sight.At(place));
            Quad(DecalView.Glow, place with { Y = AboveGround }, Vector3.UnitX * radius, Vector3.UnitZ * radius, colour, cover: 1);
        }
        foreach (DecalView decal in stage.Decals)
        {
            Matrix4x4 place = decal.Object.WorldMatrix;
            // Raises decals that lie too low, but leaves those placed higher where they are.
            Vector3 middle = place.Translation with { Y = MathF.Max(place.Translation.Y, AboveGround) };
            Vector4 colour = Faded(decal.Colour.ToShares(), stage.Sight.At(middle));
            // The X and Z rows carry the object's turn and scale, so the decal turns with it. Quad
            // wants half sizes, hence the division.
            Quad(decal.Image, middle, place.X.AsVector3() * decal.Size.X / 2, place.Z.AsVector3() * decal.Size.Y / 2, colour, cover: 1);
        }
        End();
    }

    public void DrawInAir(Stage stage)
    {
        // Quads spanned by the view's own right and up face the camera from wherever it looks.
        Vector3 right = stage.View.Right, up = stage.View.Up;
        Begin(stage);
        foreach (LineView line in stage.Lines)
            DrawLine(line, stage.View.Forward);
        foreach (ref readonly Particle particle in stage.Particles.All)
        {
            Vector3 place = particle.Place;
            if (stage.Sight.ClarityAt(place) is > 0 and var clarity)
                Quad(DecalView.Glow, place, right * particle.Radius, up * particle.Radius, Faded(particle.Look, clarity), particle.Manner.Cover);
        }
        foreach (Lamp lamp in stage.Lamps.All)
        {
            float radius = lamp.Range * HaloShareOfRange, strength = lamp.Light.Length(), clarity = stage.Sight.ClarityAt(lamp.Place);
            // Grows with the lamp's strength up to 2: in full clarity a strength of 1 gives 0.1,
            // and 2 or more gives 0.2. A lamp without light gets 0 and is skipped below, before
            // its colour would be divided by a strength of 0.
            float opacity = 0.2f * clarity * MathF.Min(1, strength / 2);
            if (lamp.HasHalo && !stage.IsPicture && opacity > 0)
                Quad(DecalView.Glow, lamp.Place, right * radius, up * radius, new(lamp.Light / strength, opacity), cover: 0);
        }
        End();
    }

    public void Dispose() => _images.Dispose();

    static void Begin(Stage stage)
    {
        // The corners come in world space, so this matrix alone takes them to the screen and the
        // model view stays the identity. It is transposed because rlgl's matrices are laid out for
        // column vectors.
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(stage.View.Frustum.ToScreen));
        Rlgl.SetMatrixModelView(Matrix4x4.Identity);
        Rlgl.DisableBackfaceCulling();
        Blending.Begin(OpenGL.One, stage);
    }

    static void End()
    {
        // rlgl collects quads and draws them with the state that holds when the batch is sent. The
        // batch must therefore go out before blending and culling are put back.
        Rlgl.SetTexture(0);
        Rlgl.DrawRenderBatchActive();
        Blending.End();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>With a cover of 0 a colour only adds its light; with 1 it takes the place of what is behind it.</summary>
    static void UseColour(Vector4 colour, float cover) =>
        Rlgl.Color4f(colour.X * colour.W, colour.Y * colour.W, colour.Z * colour.W, colour.W * cover);

    static Vector4 Faded(Vector4 colour, float share) => colour with { W = colour.W * share };

    static void Corner(Vector3 place, float u, float v)
    {
        Rlgl.TexCoord2f(u, v);
        Rlgl.Vertex3f(place.X, place.Y, place.Z);
    }

    static void DrawBoxes(Stage stage, bool solid)
    {
        Begin(stage);
        if (solid)
            Rlgl.EnableDepthMask();
        foreach (BoxView box in stage.Boxes)
        {
            // Compares two truths: whether the alpha is 255, and whether this is the solid round.
            // An alpha of 254 already belongs to the transparent round.
            if (box.Colour.Alpha is byte.MaxValue != solid)
                continue;
            Matrix4x4 place = box.Object.WorldMatrix;
            // Half of each matrix row leads from the middle of the box to one side. Each call
            // below takes one of them as the way outwards and the other two as the extent of that
            // side.
            Vector3 x = place.X.AsVector3() / 2, y = place.Y.AsVector3() / 2, z = place.Z.AsVector3() / 2;
            DrawNearerSide(box, stage, outwards: x, y, z);
            DrawNearerSide(box, stage, outwards: y, z, x);
            DrawNearerSide(box, stage, outwards: z, x, y);
        }
        End();
    }

    /// <summary>Of two opposite sides at most one is seen. Those of a rectangle lie in one place, and are seen from everywhere.</summary>
    static void DrawNearerSide(BoxView box, Stage stage, Vector3 outwards, Vector3 right, Vector3 up)
    {
        bool hasPerspective = stage.Camera.FlatHeight is null;
        float towardsEye = Vector3.Dot(outwards, hasPerspective ? stage.View.Eye - box.Position : -stage.View.Forward);
        // With perspective a side is seen only from beyond its plane. If outwards is 1 long, an
        // eye 3 along it sees that side, while one at 0.5 is between both planes and sees neither.
        // For a box without thickness this compares 0 with 0, so it is drawn. Without perspective
        // the view direction alone picks the side.
        if (!hasPerspective || MathF.Abs(towardsEye) >= outwards.LengthSquared())
            Quad(Rlgl.GetTextureIdDefault(), box.Position + (towardsEye < 0 ? -outwards : outwards), right, up, box.Colour.ToShares(), cover: 1);
    }

    void Quad(string image, Vector3 middle, Vector3 right, Vector3 up, Vector4 colour, float cover) =>
        Quad(_images[image].Id, middle, right, up, colour, cover);

    /// <summary>
    /// Right and up reach from the middle to the edges, so they are half the width and height. The
    /// top edge has v = 0.
    /// </summary>
    static void Quad(uint texture, Vector3 middle, Vector3 right, Vector3 up, Vector4 colour, float cover)
    {
        Rlgl.SetTexture(texture);
        Rlgl.Begin(DrawMode.Quads);
        UseColour(colour, cover);
        Corner(middle - right + up, 0, 0);
        Corner(middle - right - up, 0, 1);
        Corner(middle + right - up, 1, 1);
        Corner(middle + right + up, 1, 0);
        Rlgl.End();
    }

    /// <summary>The band shows a cut through the middle of a round image: a soft one for trails, a sharp one for lines.</summary>
    void DrawLine(LineView line, Vector3 forward)
    {
        List<Vector3> points = line.Points;
        bool isTrail = line is TrailView;
        Rlgl.SetTexture(_images[isTrail ? DecalView.Glow : DecalView.Disc].Id);
        Rlgl.Begin(DrawMode.Quads);
        // Each segment is one quad. The second edge has its side flipped so that the corners run
        // around the quad instead of crossing over. Fewer than two points draw nothing.
        for (int i = 1; i < points.Count; i++)
        {
            Edge(i - 1, side: 1);
            Edge(i, side: -1);
        }
        Rlgl.End();

        void Edge(int i, int side)
        {
            // A trail fades in and widens from its first point to its last: with five points the
            // shares are 0, 0.25, 0.5, 0.75 and 1.
            float share = isTrail ? (float)i / (points.Count - 1) : 1;
            // Uses the neighbours on both sides, so two segments get the same edge at the point
            // they share and leave no gap. At the ends the point itself stands in for the missing
            // neighbour.
            Vector3 across = Vector3.Cross(points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)], forward);
            // The lower limit avoids a division by zero where points coincide or the line runs
            // along the view; there the band shrinks to nothing.
            across *= side * share * line.Width / 2 / MathF.Max(across.Length(), 1e-5f);
            UseColour(Faded(line.Colour.ToShares(), share), cover: isTrail ? 0.3f : 1);
            Corner(points[i] + across, 0.5f + (0.5f * side), 0.5f);
            Corner(points[i] - across, 0.5f - (0.5f * side), 0.5f);
        }
    }
}
