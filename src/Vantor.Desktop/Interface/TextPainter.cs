using Font = Engine.Font;

namespace Vantor.Desktop.Interface;

/// <summary>Draws labels, with letters that are made for the very pixels that they cover.</summary>
sealed class TextPainter(Atlas atlas, ImagePainter images)
{
    /// <summary>A letter comes in this many positions within a pixel, which keeps the spacing of small text even.</summary>
    const float PenSteps = 3;

    /// <summary>Larger letters, in pixels, do without: on a dense display their copies would crowd the atlas, and no eye could tell.</summary>
    const float LargestSteppedPixels = 36;

    const float LargestPixels = 256;

    public void Draw(Label label, in Placement at)
    {
        TextLayout layout = label.Layout;
        TextStyle style = label.Style;
        float rim = MathF.Max(1.5f, layout.LetterSize / 13);
        Placement inside = at with { ToPixels = Matrix3x2.CreateTranslation(label.Padding.Left, label.Padding.Top) * at.ToPixels, Glow = 0 };
        int shown = label.ShownLetters ?? int.MaxValue;

        // Each layer is finished before the next begins, or a rim would cut into the letter before it.
        if (style.Outline.Alpha > 0)
            DrawLayer(layout, shown, new(style.Outline, Rim: rim), inside);
        else if (style.Shadow.Alpha > 0)
            DrawLayer(layout, shown, new(style.Shadow, Drop: rim), inside);
        DrawLayer(layout, shown, new(style.Colour, IsFace: true), inside);
    }

    /// <summary>Text that grows or shrinks is scaled from the nearest of a few sizes, instead of being made anew in each frame.</summary>
    static float PixelsPerUnit(TextLayout layout, in Placement at)
    {
        float steps = Math.Clamp(MathF.Round(2 * MathF.Log2(at.Scale / at.RestScale)), -4, 8);
        return MathF.Min(at.RestScale * MathF.Pow(2, steps / 2), LargestPixels / layout.LetterSize);
    }

    void DrawLayer(TextLayout layout, int shown, Layer layer, in Placement at)
    {
        for (int i = 0; i < layout.Pieces.Count && layout.Pieces[i].FirstLetter < shown; i++)
        {
            TextPiece piece = layout.Pieces[i];
            Colour colour = layer.IsFace ? piece.Span.Colour ?? layer.Colour : layer.Colour;
            Vector2 middle = piece.Corner + (new Vector2(piece.Width, layout.LineHeight) / 2);
            if (!piece.Span.IsSprite)
                DrawWord(layout, piece, Math.Min(piece.Letters, shown - piece.FirstLetter), layer with { Colour = colour }, at);
            else if (layer.IsFace)
                images.Draw(piece.Span.Text, Box.Around(middle, new(piece.Width)), colour, at);
        }
    }

    void DrawWord(TextLayout layout, TextPiece word, int letters, Layer layer, in Placement at)
    {
        float scale = PixelsPerUnit(layout, at);
        Vector2 start = word.Corner + new Vector2(0, layout.Baseline);
        bool isSharp = at.IsAtRest && scale == at.RestScale;

        // From here on everything counts in pixels of the letters.
        Placement sheet = isSharp ? at.InPixels : at with { ToPixels = Matrix3x2.CreateScale(1 / scale) * at.ToPixels, RestScale = 0 };
        Vector2 pen = isSharp ? at.PixelOf(start) with { Y = Quads.Snap(at.PixelOf(start)).Y } : start * scale;
        pen.Y += MathF.Round(layer.Drop * scale);
        float size = layout.LetterSize * scale;
        for (int i = 0; i < letters; i++)
        {
            float fraction = isSharp && size <= LargestSteppedPixels ? MathF.Floor((pen.X - MathF.Floor(pen.X)) * PenSteps) / PenSteps : 0;
            Atlas.Stamp stamp = StampOf(new(layout.Font, size, word.Span.Text[i], fraction, layer.Rim * scale));
            Vector2 corner = stamp.Pixels.Corner + (isSharp ? pen with { X = MathF.Floor(pen.X) } : pen);
            Quads.Draw(atlas.Texture, stamp.Source, stamp.Pixels with { Corner = corner }, layer.Colour, sheet);
            pen.X += layout.Font.Advance(word.Span.Text, i) * size;
        }
    }

    Atlas.Stamp StampOf(Atlas.Entry letter)
    {
        if (atlas.TryFind(letter, out Atlas.Stamp stamp))
            return stamp;
        Glyph glyph = ((Font)letter.Origin).Render(letter.Letter, letter.Size, letter.PenFraction);
        Bitmap pixels = GlyphRim.Grow(glyph, letter.Rim, out int margin);
        return atlas.Add(letter, pixels, glyph.Corner - new Vector2(margin));
    }

    /// <summary>The outline, the shadow or the face of the letters; widths are in canvas units.</summary>
    readonly record struct Layer(Colour Colour, float Rim = 0, float Drop = 0, bool IsFace = false);
}
