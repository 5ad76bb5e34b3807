namespace Vantor.Interface.Widgets;

/// <summary>How an element explains itself: a click shows its tooltip, and the next press anywhere hides it.</summary>
public static class TooltipExtensions
{
    /// <summary>Holds for as long as the element lives, so call it once for each.</summary>
    public static void RegisterTooltip(this Element trigger, Action doShow, Action doHide) => Serve(trigger, doShow, doHide).Drop(trigger);

    static async Task Serve(Element trigger, Action show, Action hide)
    {
        while (true)
        {
            await trigger.NextClick(trigger.Token);
            show();
            await Frame.Until(() => trigger.Game.Pointer.WasPressed, trigger.Token);
            hide();
        }
    }
}
