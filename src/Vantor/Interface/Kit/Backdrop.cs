namespace Vantor.Interface.Kit;

/// <summary>The canvas of a popup. It darkens what lies behind and keeps pointer and keys from it.</summary>
public sealed class Backdrop : Element
{
    public Backdrop()
    {
        Layering = Add<Canvas>(canvas => (canvas.Order, canvas.IsModal) = (CanvasOrder.Dialogs, true));
        Children.Add(Shade);
    }

    /// <summary>Its canvas, for a popup that lies at another order or isn't modal.</summary>
    public Canvas Layering { get; }

    /// <summary>Hears the presses beside the popup's content. Its keys work whatever stands in the middle.</summary>
    public Button Shade { get; } = new() { Name = "Shade", Colour = Theme.Shade, Anchor = Anchor.Fill, KeySpot = new(0.002f, 0.5f) };

    /// <summary>Everything on it but the shade.</summary>
    internal IEnumerable<Element> Content => Children.OfType<Element>().Where(child => child != Shade && child.Holder == this);
}
