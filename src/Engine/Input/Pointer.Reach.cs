namespace Engine;

// What lies under a pixel of the window.
public sealed partial class Pointer
{
    /// <summary>The frontmost element that covers a pixel.</summary>
    public Element? ElementAt(Vector2 pixel) => ElementAt(pixel, isForKeys: false);

    /// <summary>The nearest body under a pixel that listens for clicks, unless an element covers it.</summary>
    public Body? BodyAt(Vector2 pixel) => ElementAt(pixel) is null ? BodyBehind(pixel) : null;

    /// <summary>The same whatever covers it, for an element that stands in for the world.</summary>
    public Body? BodyBehind(Vector2 pixel)
    {
        if (game.Camera?.ToRay(pixel) is not { } ray)
            return null;
        (Body? Body, float Distance) nearest = (null, float.PositiveInfinity);
        foreach (Body body in game.World.FindAll<Body>())
        {
            if (body.IsActive && body.Clicked != null && body.Hit(ray) is { } distance && distance < nearest.Distance)
                nearest = (body, distance);
        }
        return nearest.Body;
    }

    /// <summary>Whether keys may work a control: it is on, a press at its key spot would come to it, and no modal canvas lies in front.</summary>
    public bool CanReach(Element control) =>
        control.CanInteract && !IsPressAwaited && !IsBehindModal(control.Canvas) && PressedAt(KeySpotOf(control), isForKeys: true) == control;

    /// <summary>Whether a dialog lies in front of the canvas.</summary>
    public bool IsBehindModal(Canvas? canvas)
    {
        for (int i = game.Canvases.Count - 1; i >= 0 && game.Canvases[i] != canvas; i--)
        {
            if (game.Canvases[i] is { IsModal: true, IsVisible: true, TakesInput: true })
                return true;
        }
        return false;
    }

    static Vector2 KeySpotOf(Element control) => Vector2.Transform(control.Size * control.KeySpot, control.ToWindow);

    Element? PressedAt(Vector2 pixel, bool isForKeys = false) => ListenerAt(pixel, element => element.HearsPresses, isForKeys);

    Element? DraggedAt(Vector2 pixel) => ListenerAt(pixel, element => element.Dragged != null);

    Element? ListenerAt(Vector2 pixel, Func<Element, bool> listens, bool isForKeys = false)
    {
        Element? met = ElementAt(pixel, isForKeys);
        for (Element? element = met?.Canvas?.StandsFor ?? met; element is not null; element = element.Holder)
        {
            if (listens(element))
                return element;
        }
        return null;
    }

    Element? ElementAt(Vector2 pixel, bool isForKeys)
    {
        Element? found = null;
        for (int i = game.Canvases.Count - 1; i >= 0 && found is null; i--)
        {
            if (game.Canvases[i] is { IsShown: true, TakesInput: true } canvas && (!isForKeys || canvas.StandsFor is null))
                found = canvas.Root.Hit((pixel - canvas.Corner) / canvas.PixelsPerUnit);
        }
        return found;
    }
}
