using Vantor.GameData;
using Vantor.GameData.Tuning;

namespace Vantor.Interface.Kit;

/// <summary>Prices, experience and times as all screens write them.</summary>
public static class Numbers
{
    /// <summary>A coin and the amount, which is red when the purse holds less.</summary>
    public static string Price(int coins, int purse) => $"{RichText.Sprite("Coin")} {Demand($"{coins}", isMet: coins <= purse)}";

    /// <summary>Something that is asked of the player: red while it isn't met.</summary>
    public static string Demand(string text, bool isMet) => isMet ? text : RichText.Coloured(text, UITweakable.Instance.PlayerCannotAffordColor);

    /// <summary>The words on a bar of experience, and how far it is filled. On the last level it stays full.</summary>
    public static (string Text, float Share) Experience(int level, float gathered, int needed) =>
        level < XpLevelRecord.LastLevel ? ($"{gathered:F0}/{needed}", gathered / needed) : ("Highest level", 1);

    /// <summary>"01:05:09". Whole days are dropped, and a time that has run out stays at zero.</summary>
    public static string Countdown(TimeSpan left) => $"{(left > TimeSpan.Zero ? left : TimeSpan.Zero):hh\\:mm\\:ss}";
}
