/*
 * Declares the elements of the overlay and the template that arranges them in a window, ready for
 * DisplayAsync to fill.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Screens.Cells;

partial class NewItemOverlay
{
    public static readonly Template<NewItemOverlay, Backdrop> Template = new("New item", (overlay, backdrop) =>
    {
        // One step above the dialogs, so that the overlay covers a dialog that is still open.
        backdrop.Layering.Order = CanvasOrder.Dialogs + 1;
        // The order is the stacking: light at the back, sparks over it, the cell in front.
        var stage = new Panel { Height = 240, Children = { overlay._light, overlay._sparks, overlay._cell } };
        backdrop.Children.Add(new Window(WindowSize.Small with { Height = null }, "New Item", canClose: false)
        {
            Body = { Children = { stage, overlay._details, overlay._refusal } },
            Footer = { Children = { overlay._keep, overlay._equip } },
        });
    });

    readonly Halo _light = new Halo(Theme.Gold, 520).Pulsing();
    readonly SparkBurst _sparks = new(Theme.Parchment, reach: 340);
    readonly InventoryItemImage _cell = new(200) { IsPassive = true, Anchor = Anchor.Centre };
    readonly InventoryItemDetails _details = new();
    readonly EquipRefusal _refusal = new();
    readonly PushButton _keep = new("Into the bag") { Grow = 1 };
    /// <summary>
    /// Its own sound is off because Equip plays the "equip" event.
    /// </summary>
    readonly PushButton _equip = new("Equip", Tone.Gold) { Grow = 1, Keys = Shortcuts.Confirm, Sound = null };
}
