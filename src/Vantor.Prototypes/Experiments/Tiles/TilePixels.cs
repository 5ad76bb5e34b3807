namespace Vantor.Prototypes.Experiments.Tiles;

/// <summary>Tiles count their rows from the bottom, bitmaps from the top. This is the one place that turns them.</summary>
static class TilePixels
{
    extension(Bitmap bitmap)
    {
        public Colour FromBottom(int x, int y) => bitmap[x, bitmap.Height - 1 - y];

        public void SetFromBottom(int x, int y, Colour colour) => bitmap[x, bitmap.Height - 1 - y] = colour;
    }
}
