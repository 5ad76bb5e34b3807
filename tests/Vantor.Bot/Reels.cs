namespace Vantor.Bot;

/// <summary>The offer to roll a failed skill check again.</summary>
static class Reels
{
    /// <summary>He pays only while he keeps this many tokens.</summary>
    const int TokensKept = 2;

    public static bool IsRerollOffered(Player player) => player.Game.Keyboard.ControlOf(Key.Enter)?.Name == "Reroll";

    public static void AnswerReroll(Player player)
    {
        bool pays = player.Hero.SkillRerollTokens > TokensKept;
        if (pays)
            player.Tell("He fails, and pays for another roll.");
        player.Hands.Press(pays ? Key.Enter : Key.Escape);
        player.Hands.Wait(0.5f);
    }
}
