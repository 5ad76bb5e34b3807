using System.Text.Json;
using Raylib_cs;

namespace Vantor.Desktop.Interface;

/// <summary>How a panel's image is cut into nine, so that its corners keep their shape at any size. All in canvas units.</summary>
/// <param name="Border">Left, top, right and bottom. Along an axis without borders the image is stretched whole.</param>
/// <param name="Bleed">The room that shadow and glow take outside the panel's edge.</param>
sealed record PanelCut(float[] Border, float Bleed)
{
    public const string Folder = "panels/";

    const float PixelsPerUnit = 2;

    /// <summary>By the file of each image.</summary>
    public static Dictionary<string, PanelCut> ReadAll(Assets assets) =>
        assets.Json<Dictionary<string, PanelCut>>(Folder + "panels.json", JsonSerializerOptions.Web)
            .ToDictionary(panel => $"{Folder}{panel.Key}.png", panel => panel.Value);

    public void Draw(Texture2D texture, Box box, Colour colour, in Placement at)
    {
        Vector2 image = new Vector2(texture.Width, texture.Height) / PixelsPerUnit;
        Vector2 stretch = box.Size / (image - new Vector2(2 * Bleed));
        bool hasSides = Border[0] + Border[2] > 0, hasLids = Border[1] + Border[3] > 0;

        // A ribbon has ends but no lids: the ends grow with its height.
        Vector2 scale = hasLids ? Vector2.One : hasSides ? new(stretch.Y) : stretch;
        (Vector4 u, Vector4 x) = Cut(0, image, box, scale);
        (Vector4 v, Vector4 y) = Cut(1, image, box, scale);
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
                Quads.Draw(texture.Id, Cell(u, v, column, row), Cell(x, y, column, row), colour, at);
        }
    }

    static Box Cell(Vector4 across, Vector4 down, int column, int row) =>
        new(new(across[column], down[row]), new(across[column + 1] - across[column], down[row + 1] - down[row]));

    /// <summary>The four lines along one axis: in shares of the image, and in units of the element.</summary>
    (Vector4 InImage, Vector4 InElement) Cut(int axis, Vector2 image, Box box, Vector2 scale)
    {
        float first = Border[axis], last = Border[axis + 2], start = box.Corner[axis], end = box.End[axis];
        if (first + last == 0)
            return (new(0, 0, 1, 1), new Vector4(start, start, end, end) + (new Vector4(-1, -1, 1, 1) * Bleed * scale[axis]));

        float fit = MathF.Min(scale[axis], box.Size[axis] / (first + last));
        return (
            new(0, (Bleed + first) / image[axis], 1 - ((Bleed + last) / image[axis]), 1),
            new Vector4(start, start, end, end) + (new Vector4(-Bleed, first, -last, Bleed) * fit));
    }
}
