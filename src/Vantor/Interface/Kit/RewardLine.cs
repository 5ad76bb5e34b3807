namespace Vantor.Interface.Kit;

/// <summary>What a quest pays, in a row.</summary>
public sealed class RewardLine : Row
{
    public RewardLine(float iconSize = 40, TextStyle? style = null)
    {
        Spacing = Theme.Inner;
        (Coins, Experience, Trophies) = (Reward("coin"), Reward("experience"), Reward("trophy"));

        IconLabel Reward(string icon) => this.Put(new IconLabel(icon, "", iconSize, style) { MinWidth = 96 });
    }

    public IconLabel Coins { get; }
    public IconLabel Experience { get; }
    public IconLabel Trophies { get; }

    public void Show(int coins, int experience, int trophies) =>
        (Coins.Text, Experience.Text, Trophies.Text) = ($"{coins}", $"{experience}", $"{trophies}");
}
