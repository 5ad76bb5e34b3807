/*
 * Plays the fishing popup for the bot until it is destroyed. Each turn answers an offered reroll,
 * or else presses on, or else casts or closes, and then waits so that game time passes. What he
 * used and caught is the difference between the player's totals before and after.
 */
using Vantor.Hero;
using Vantor.Interface.Dungeon.Fishing;

namespace Vantor.Bot;

/// <summary>Strikes at every fish that shows, until he has used a few baits or has none left.</summary>
sealed class Angler(Player player)
{
    const int MostCasts = 6;
    const float PatienceSeconds = 90;
    static readonly Key[] Spots = [Key.Digit1, Key.Digit2, Key.Digit3];

    static int Baits => PlayerState.Baits.Values.Sum();
    static int Fishes => PlayerState.Fishes.Values.Sum();

    public void Fish(FishingPopup pond)
    {
        (int baits, int fishes) = (Baits, Fishes);
        var headway = new Headway(player, PatienceSeconds);
        for (; !pond.IsDestroyed; player.Hands.Wait())
        {
            headway.Expect(Baits, () => "No fish bites.");
            if (Reels.IsRerollOffered(player))
                Reels.AnswerReroll(player);
            else if (!player.Hands.PressOn())
                Act(isDone: baits - Baits >= MostCasts, pond);
        }

        player.Tell($"He fishes: {baits - Baits} baits bring {Fishes - fishes} fish.");
    }

    void Act(bool isDone, FishingPopup pond)
    {
        // Any stops at the first key that a control listens to, so a turn strikes at one spot at
        // most.
        if (!isDone)
            _ = Spots.Any(player.Hands.TryPress);
        else if (pond.Control("Close") is { } close && player.Game.Pointer.CanReach(close))
            player.Hands.Strike(Key.Escape);
    }
}
