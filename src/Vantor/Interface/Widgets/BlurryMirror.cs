/*
 * Draws a flipped, blurred and fading copy of a picture and hangs it beneath as a child. Refresh
 * runs once at the start and must be called again when the picture, its colour or a setting here
 * changes, since the pixels are worked out only then. OnLateUpdate moves the finished copy each
 * frame, so it follows changes of size without new pixels.
 */
using CorvaneCore.Logging;

namespace Vantor.Interface.Widgets;

/// <summary>Puts a blurred reflection below its picture, as on a polished floor.</summary>
public sealed class BlurryMirror : Component
{
    static readonly ILogger Logger = LogManager.GetLogger<BlurryMirror>();

    Picture? _mirror;

    /// <summary>The number of blurring passes, each wider than the one before.</summary>
    public int BlurStrength { get; set; } = 3;

    /// <summary>Between these two shares of the way down, the reflection passes from sharp to blurred and fades out.</summary>
    public float FadeStart { get; set; }

    public float FadeEnd { get; set; } = 0.6f;

    public void Refresh()
    {
        // The component must sit on a Picture; on another kind of element this cast throws.
        var source = (Picture)Object;
        if (PixelsOf(source) is not { } sharp)
        {
            Logger.LogWarning("Source image has no sprite");
            return;
        }
        _mirror ??= new() { Name = nameof(BlurryMirror), Anchor = Anchor.Fill, TakesPointer = false };
        (_mirror.Bitmap, _mirror.Fit, _mirror.Colour) = (Reflect(sharp), source.Fit, source.Colour);
        source.Children.Add(_mirror);
    }

    protected override void OnStart() => Refresh();

    protected override void OnLateUpdate()
    {
        if (_mirror is not { Bitmap: { } image })
            return;
        // A contained image may be lower than its box. In a box of 200 by 150, an image of 400 by
        // 200 is shown 100 high, so the copy moves by 100 and leaves no gap. The smaller value
        // below covers images limited by the box's height.
        float shownHeight = _mirror.Fit is Fit.Contain ? _mirror.Size.X * image.Height / image.Width : _mirror.Size.Y;
        _mirror.Shift = new(0, MathF.Min(shownHeight, _mirror.Size.Y));
    }

    /// <summary>Each pixel becomes the mean of four that lie diagonally from it.</summary>
    static Bitmap Blur(Bitmap image, int reach)
    {
        // Needs a bitmap of its own, as later pixels still read the unblurred neighbours. Places
        // beyond the edge are clamped: at (0, 0) with a reach of 2, the four are (0, 0), (2, 0),
        // (0, 2) and (2, 2).
        var blurred = new Bitmap(image.Width, image.Height);
        for (int y = 0; y < image.Height; y++)
        {
            for (int x = 0; x < image.Width; x++)
                blurred[x, y] = Pair(x, y - reach).Mix(Pair(x, y + reach), 0.5f);
        }
        return blurred;

        Colour Pair(int x, int y) => At(x - reach, y).Mix(At(x + reach, y), 0.5f);

        Colour At(int x, int y) => image[Math.Clamp(x, 0, image.Width - 1), Math.Clamp(y, 0, image.Height - 1)];
    }

    /// <summary>
    /// Prefers the bitmap already set; otherwise finds the image by name and decodes it. Null if
    /// there is no name or no file for it.
    /// </summary>
    Bitmap? PixelsOf(Picture picture) => picture.Bitmap
        ?? (picture.Image is { } image && ImageIndex.Of(Game.Assets).Find(image) is { } file ? Game.Assets.Decode(file, Bitmap.Read) : null);

    Bitmap Reflect(Bitmap sharp)
    {
        // A strength of 3 blurs with reaches 1, 2 and 3 in turn; 0 leaves the copy sharp, and a
        // negative one throws.
        Bitmap blurred = Enumerable.Range(1, BlurStrength).Aggregate(sharp, Blur);
        var reflection = new Bitmap(sharp.Width, sharp.Height);
        for (int y = 0; y < sharp.Height; y++)
        {
            int row = sharp.Height - 1 - y;
            // With the default shares, row 30 of 100 gives 0.3 / 0.6 = 0.5: half blurred, at half
            // its alpha. The tiny minimum avoids dividing by zero when both shares are equal,
            // which makes a hard edge.
            float faded = Math.Clamp(((y / (float)sharp.Height) - FadeStart) / MathF.Max(FadeEnd - FadeStart, float.Epsilon), 0, 1);
            for (int x = 0; x < sharp.Width; x++)
            {
                Colour colour = sharp[x, row].Mix(blurred[x, row], faded);
                reflection[x, y] = colour with { Alpha = (byte)(colour.Alpha * (1 - faded)) };
            }
        }
        return reflection;
    }
}
