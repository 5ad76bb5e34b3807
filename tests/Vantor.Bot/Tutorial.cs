using Vantor.Interface.Widgets;

namespace Vantor.Bot;

/// <summary>Does what the tutorial's hints ask for.</summary>
static class Tutorial
{
    public static InstructionTarget? Hint(this Player player) =>
        player.Game.World.FindAll<InstructionTarget>().FirstOrDefault(target => target.Tooltip.OrNull is { IsVisible: true });

    /// <summary>Clicks what the hint points at.</summary>
    public static void Follow(this Player player, InstructionTarget hint)
    {
        player.Tell($"He follows the hint '{hint.Id}'.");
        player.Hands.Click((Element)hint.Object);
        player.Hands.Wait(0.6f);
    }
}
