/*
 * Builds the view around the grid: a side panel with the phase, the controls and the tray of
 * tiles. The grids are still empty here; LayOutCells and Restart fill them once the component
 * starts.
 */
using Vantor.Interface.Kit;
using Vantor.Prototypes.Experiments;

namespace Vantor.Test;

partial class WFCTest
{
    const float CandidateSide = 90;

    public static readonly Template<WFCTest> Template = new("WFCTest", test =>
    {
        // The search reads the field and not the toggle, so the two must agree from the start.
        test._isInteractive = test._toggle.IsOn;
        var hint = new Label("Click a cell, then those of its tiles that it must not become.", Style.Small);
        var tray = new Panel { Colour = Theme.Violet, Height = CandidateSide + (2 * Theme.Gap), Children = { test._candidatesGrid } };
        var lines = new Panel { Colour = Theme.Gold, Anchor = Anchor.Centre, Padding = 3, Children = { test._grid } };
        new SidePanel("Nine cells, three tiles", test._label, test._button, test._toggle, hint, tray).ShowOn(test.Object, lines);
    });

    readonly Grid _grid = new() { Anchor = Anchor.Centre };
    readonly Grid _candidatesGrid = new() { Anchor = Anchor.Centre, Columns = 3, Spacing = Theme.Gap };
    readonly PushButton _button = SidePanel.StepButton("Step");
    readonly Toggle _toggle = new("Interactive", isOn: true);
    readonly Label _label = new("", Style.Speech) { Name = "Phase" };
}
