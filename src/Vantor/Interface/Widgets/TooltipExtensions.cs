namespace Vantor.Interface.Widgets;

/// <summary>A tooltip comes at a click or when the pointer rests on its element, and goes when that leaves or presses.</summary>
public static class TooltipExtensions
{
    const float RestSeconds = 0.45f;

    /// <summary>Holds for as long as the element lives, so call it once for each.</summary>
    public static void RegisterTooltip(this Element trigger, Action doShow, Action doHide) => Serve(trigger, doShow, doHide).Drop(trigger);

    static async Task Serve(Element trigger, Action show, Action hide)
    {
        trigger.Released += _ => { };   // only an element that listens is hovered, and no click is awaited while the tooltip shows
        while (true)
        {
            await Frame.WhenAny(trigger.Token, trigger.NextClick, token => NextRest(trigger, token));
            show();
            bool wasHovered = trigger.IsHovered;
            await Frame.Until(() => trigger.Game.Pointer.WasPressed || (wasHovered && !trigger.IsHovered), trigger.Token);
            hide();
        }
    }

    static Task NextRest(Element trigger, CancellationToken token)
    {
        float seconds = 0;
        return Frame.Until(() => (seconds = trigger.IsHovered ? seconds + Time.UnscaledDelta : 0) >= RestSeconds, token);
    }
}
