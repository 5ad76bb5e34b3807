using Vantor.Interface.Dungeon.Dialogs;
using Vantor.Interface.Kit;

namespace Vantor.Bot;

/// <summary>The restless player's clicks too many. It is a fault of the game if one of them presses any control.</summary>
sealed class Haste(Player player)
{
    const float DoubleClickGap = 0.1f, BurstGap = 0.25f;

    /// <summary>In seconds: how long a control has been under his hand before he notices.</summary>
    const float Absence = 1;

    const int MostClicks = 24;

    Pointer Pointer => player.Game.Pointer;
    Random Dice => player.Dice;

    /// <summary>To follow a click. He knows that a second one takes a choice back, and sells another fish.</summary>
    public void PerhapsDouble(Element control)
    {
        if (control is PushButton { Text: not "Sell one" } or SkillCheckEntry && IsHasty(chance: 0.3))
            ClickOn(times: 1, DoubleClickGap, $"A double click on '{control}'");
    }

    /// <summary>Walks by clicking on one spot, whatever opens there. Returns whether he did.</summary>
    public bool PerhapsWalk(Vector2 pixel) =>
        IsHasty(chance: 0.1) && Pointer.ElementAt(pixel) == player.Hud!.Background && Burst(pixel, "A burst of clicks for walking");

    /// <summary>Hurries words or reels by clicking where their answers are about to be. Returns whether he did.</summary>
    public bool PerhapsHurry() => Pointer.IsPressAwaited && IsHasty(chance: 0.3)
        && Burst(player.Game.WindowSize * new Vector2(0.5f + (0.15f * Dice.NextSingle()), 0.6f + (0.25f * Dice.NextSingle())), "Hurrying");

    bool IsHasty(double chance) => player.Temper.IsRestless && Dice.NextDouble() < chance;

    bool Burst(Vector2 pixel, string what)
    {
        Pointer.MoveTo(pixel);
        if (Pointer.WouldBeStray)
            return false;
        player.Hands.ClickAt(pixel);
        ClickOn(Dice.Next(MostClicks), BurstGap, what);
        return true;
    }

    void ClickOn(int times, float gap, string what)
    {
        player.Tell($"{what}.");
        float unnoticed = 0;
        for (; times > 0 && unnoticed < Absence; times--)
        {
            player.Hands.Wait(gap);
            unnoticed = Pointer.IsPressAwaited || Pointer.Over == player.Hud?.Background ? 0 : unnoticed + gap;
            if (player.Hands.ClickInPlace() is { } pressed && pressed != player.Hud?.Background)
                throw player.Stuck($"{what} has pressed '{pressed}'.");
        }
    }
}
