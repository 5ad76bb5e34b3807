using Vantor.Interface.Widgets;

namespace Vantor.Bot;

/// <summary>Does what the tutorial's hints ask for.</summary>
static class Tutorial
{
    public static InstructionTarget? Hint(this Player player) =>
        player.Game.World.FindAll<InstructionTarget>().FirstOrDefault(target => target.Tooltip.OrNull is { IsVisible: true });

    /// <summary>Clicks where the hint points, unless something covers the spot. Returns whether he did.</summary>
    public static bool TryFollow(this Player player, InstructionTarget hint)
    {
        Element? control = (Element)hint.Object;
        while (control != null && !player.Game.Pointer.CanReach(control))
            control = control.Parent as Element;
        if (control == null)
            return false;

        player.Tell($"He follows the hint '{hint.Id}'.");
        player.Hands.Click(control);
        player.Hands.Wait(0.6f);
        return true;
    }
}
