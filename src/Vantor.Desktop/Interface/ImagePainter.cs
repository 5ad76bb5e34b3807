/*
 * Turns pictures, bars and named images into quads or sectors. A picture takes its pixels from a
 * camera, a bitmap, a plain colour or a file, in that order. Whole images go through the overload
 * that takes a name or file, which chooses between a nine-part panel, a sharp icon from the atlas
 * and a stretched texture; cropped, fitted or round ones go through the static overload, which
 * works out box and source first. Bars use the same named path for their images, and sectors when
 * they are round.
 */
using Raylib_cs;

namespace Vantor.Desktop.Interface;

/// <summary>Draws pictures, bars and the sprites in texts.</summary>
sealed class ImagePainter(Assets assets, Atlas atlas, TextureStore textures, Func<Engine.Camera, Texture2D?> viewOf)
{
    /// <summary>The size at which icons are made; above it resizing can't make them sharper.</summary>
    const int IconPixels = 128;

    /// <summary>A bar's fill needs this share of its height as width to keep its round ends.</summary>
    const float ShortestFill = 0.6f;

    readonly ImageIndex _index = ImageIndex.Of(assets);
    readonly Dictionary<string, PanelCut> _panels = PanelCut.ReadAll(assets);
    /// <summary>
    /// Names already reported, so that a missing image is logged once and not in each frame.
    /// </summary>
    readonly HashSet<string> _missed = [];

    public void Draw(Picture picture, in Placement at)
    {
        var box = new Box(Vector2.Zero, picture.Size);
        // A camera decides the matter even when it has no view yet: then nothing is drawn, and
        // bitmap and image are not tried.
        if (picture.Camera is { } camera)
        {
            if (viewOf(camera) is { } view)
                Draw(picture, view, UpsideDown(picture.Source), at);
        }
        else if (picture.Bitmap is { } bitmap)
            Draw(picture, textures.Of(bitmap), picture.Source, at);
        else if (picture.Image is null)
            Fill(Quads.Plain, Box.Unit, box, picture, at);
        else if (FileOf(picture.Image) is { } file && textures.PresenceOf(file) is > 0 and var presence)
            DrawFile(picture, file, at with { Opacity = at.Opacity * presence });
    }

    public void Draw(Bar bar, in Placement at)
    {
        DrawShare(bar, 1, bar.Background, at);
        DrawShare(bar, bar.Value, bar.Colour, at);
    }

    /// <summary>A whole image over a box: a panel by its cut, an icon pixel for pixel, anything else stretched.</summary>
    public void Draw(string image, Box box, Colour colour, in Placement at)
    {
        if (FileOf(image) is not { } file)
            return;
        // An icon 32 units wide at a RestScale of 1.5 needs 48 pixels. From 128 pixels on, or when
        // scaled, turned or not square, it is stretched from its full texture instead.
        int side = (int)MathF.Round(box.Size.X * at.RestScale);
        if (_panels.TryGetValue(file, out PanelCut? cut))
            cut.Draw(textures.Of(file), box, colour, at);
        else if (TextureStore.IsIcon(file) && at.IsAtRest && side is > 0 and < IconPixels && MathF.Abs(box.Size.X - box.Size.Y) < 0.5f)
            DrawSharp(file, side, at.PixelOf(box.Middle), colour, at.InPixels);
        else
            Quads.Draw(textures.Of(file).Id, Box.Unit, box, colour, at);
    }

    /// <summary>What a camera has drawn lies bottom row first.</summary>
    static Box UpsideDown(Box source) => new(source.Corner with { Y = 1 - source.Corner.Y }, source.Size with { Y = -source.Size.Y });

    static void Draw(Picture picture, Texture2D texture, Box source, in Placement at)
    {
        var box = new Box(Vector2.Zero, picture.Size);
        // Units per texture pixel. A 200 by 100 texture in a 100 by 100 box gives (0.5, 1):
        // Contain shrinks the box to 100 by 50, Cover keeps the middle half of the source. The
        // picture's own source is used because a camera's flipped one has a negative height.
        Vector2 stretch = box.Size / (new Vector2(texture.Width, texture.Height) * picture.Source.Size);
        if (picture.Fit is Fit.Contain)
            box = Box.Around(box.Middle, box.Size / stretch * MathF.Min(stretch.X, stretch.Y));
        else if (picture.Fit is Fit.Cover)
            source = Box.Around(source.Middle, source.Size * stretch / MathF.Max(stretch.X, stretch.Y));

        // A source beyond 0 to 1 asks for tiles, which need the texture to repeat.
        if (Vector2.LessThanAny(picture.Source.Corner, Vector2.Zero) || Vector2.GreaterThanAny(picture.Source.End, Vector2.One))
            Raylib.SetTextureWrap(texture, TextureWrap.Repeat);
        Fill(texture.Id, source, box, picture, at);
    }

    static void Fill(uint texture, Box source, Box box, Picture picture, in Placement at)
    {
        // Sectors skip clear colours themselves, while the quads need the check here. Only the
        // quads add the glow.
        if (picture.IsRound)
            Curves.Sector(texture, source, box, turns: 1, thickness: null, picture.Colour, at);
        else if (picture.Colour.Alpha > 0)
            Quads.Draw(texture, source, box, picture.Colour, at);
    }

    void DrawFile(Picture picture, string file, in Placement at)
    {
        bool isSquareIcon = picture.Size.X == picture.Size.Y && TextureStore.IsIcon(file);
        // Only a whole, unrounded image can be cut as a panel or drawn sharp. A square icon takes
        // this way whatever its fit.
        if (!picture.IsRound && picture.Source == Box.Unit && (picture.Fit is Fit.Stretch || isSquareIcon))
            Draw(file, new Box(Vector2.Zero, picture.Size), picture.Colour, at);
        else
            Draw(picture, textures.Of(file), picture.Source, at);
    }

    void DrawSharp(string file, int side, Vector2 middle, Colour colour, in Placement inPixels)
    {
        var entry = new Atlas.Entry(file, side);
        if (!atlas.TryFind(entry, out Atlas.Stamp stamp))
            stamp = atlas.Add(entry, textures.Resized(file, side), Vector2.Zero);
        // The atlas texture is read after Add, which may have replaced it. The placement is at
        // rest in pixels, so the corners snap: 48 pixels around 100.3 run from 76 to 124.
        Quads.Draw(atlas.Texture, stamp.Source, Box.Around(middle, stamp.Pixels.Size), colour, inPixels);
    }

    void DrawShare(Bar bar, float share, Colour colour, in Placement at)
    {
        if (share <= 0 || colour.Alpha == 0)
            return;
        var whole = new Box(Vector2.Zero, bar.Size);
        if (bar.Shape is BarShape.Round or BarShape.RoundBackwards)
        {
            uint texture = bar.Image is { } image && FileOf(image) is { } file ? textures.Of(file).Id : Quads.Plain;
            Curves.Sector(texture, Box.Unit, whole, bar.Shape is BarShape.Round ? share : -share, bar.Thickness, colour, at);
            return;
        }

        // A bar 200 units wide at 0.25 leaves 150 empty on the right; an upward one leaves its
        // empty part on top.
        Vector2 empty = bar.Size * (1 - share);
        Box filled = whole.Inside(bar.Shape is BarShape.Upwards ? new Edges(0, empty.Y, 0, 0) : new Edges(0, 0, empty.X, 0));
        // At a height of 20 the image is at least 12 wide, so a very low value shows slightly more
        // than its share.
        if (bar.Image is null)
            Quads.Draw(Quads.Plain, Box.Unit, filled, colour, at);
        else
            Draw(bar.Image, filled with { Size = filled.Size with { X = MathF.Max(filled.Size.X, filled.Size.Y * ShortestFill) } }, colour, at);
    }

    string? FileOf(string image)
    {
        string? file = _index.Find(image);
        if (file is null && _missed.Add(image))
            Log.Error($"There is no image '{image}'.");
        return file;
    }
}
