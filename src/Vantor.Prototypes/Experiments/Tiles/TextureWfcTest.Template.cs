/*
 * Builds the screen of the tile test: a side panel with the controls and the source tiles, and a
 * view that holds both the inspector and the result. The template also sets the grid size, from
 * which the component later sizes its bitmap. Inspector and result lie in the same place, so
 * ShowRun switches them on and off in turn.
 */
using Vantor.Interface.Kit;

namespace Vantor.Prototypes.Experiments.Tiles;

partial class TextureWfcTest
{
    const float TileSide = 72, InspectorField = 330;

    public static readonly Template<TextureWfcTest> Template = new("TextureWfcTest", test =>
    {
        (test.CanvasWidth, test.CanvasHeight, test._pauseForInspection) = (16, 12, true);
        // Row by row for a grid of three columns: north on top, then west, the selected tile and
        // east, then south.
        Element?[] cross = [null, test._northGrid, null, test._westGrid, test._selectedTile, test._eastGrid, null, test._southGrid, null];
        foreach (Element? part in cross)
        {
            // Corners get a field too, though an empty one, since otherwise the later parts would
            // move up into their places.
            Panel field = test._modelInspector.Put(new Panel { Width = InspectorField, Height = InspectorField });
            if (part is null)
                continue;
            (field.Colour, part.Anchor) = (Theme.Violet, Anchor.Centre);
            field.Children.Add(part);
        }

        var hint = new Label("While inspecting, click a tile to see what may lie on each of its sides.", Style.Small);
        var tray = new Panel { Colour = Theme.Violet, Padding = Theme.Near, Children = { test._sourceTilesGrid } };
        var view = new Panel { Anchor = Anchor.Fill, Children = { test._modelInspector, test._resultImage } };
        new SidePanel("Tiles from pictures", test._button, test._inspectToggle, hint, tray).ShowOn(test.Object, view);
    });

    readonly Grid _sourceTilesGrid = new() { Anchor = Anchor.Centre, Columns = 4, Spacing = Theme.Near };
    readonly Picture _resultImage = new() { Name = "Result", Anchor = Anchor.Fill, Margin = 54, Fit = Fit.Contain };
    readonly PushButton _button = SidePanel.StepButton("Run");
    readonly Toggle _inspectToggle = new("Inspect");
    readonly Grid _modelInspector = new() { Name = "Inspector", Anchor = Anchor.Centre, Columns = 3, Spacing = Theme.Near };
    readonly Picture _selectedTile = new() { Name = "Selected", Width = 3 * TileSide, Height = 3 * TileSide };
    readonly Grid _northGrid = Neighbours("North"), _southGrid = Neighbours("South"), _eastGrid = Neighbours("East"), _westGrid = Neighbours("West");

    static Grid Neighbours(string side) => new() { Name = side, Spacing = Theme.Near };
}
