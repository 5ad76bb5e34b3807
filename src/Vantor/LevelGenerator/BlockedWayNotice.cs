using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.LevelGenerator;

/// <summary>Tells the player why the hero is back in town without a run, and goes by itself.</summary>
public sealed class BlockedWayNotice : Component
{
    const float ReadingSeconds = 7;

    Toast _toast = null!;   // from the template

    public static readonly Template<BlockedWayNotice> Template = new("Blocked way", notice =>
    {
        Toast toast = notice._toast = new(
            "icons/map", TextEntryRecord.GetTextForId("TooltipLevelFailedTitle"), TextEntryRecord.GetTextForId("TooltipLevelFailed"));
        (toast.Anchor, toast.Margin) = (Anchor.Top, new(0, 150, 0, 0));
        var screen = new Panel { Children = { toast } };
        screen.Add<Canvas>(canvas => canvas.Order = CanvasOrder.Toasts);
        notice.Object.Children.Add(screen);
    });

    protected override void OnStart() => Run(async token =>
    {
        await _toast.PopIn(token: token);
        await Frame.Delay(ReadingSeconds, token);
        await _toast.PopOut(token);
        Object.Destroy();
    });
}
