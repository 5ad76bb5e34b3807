using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>Rolls the number on a pill to its target, in the same time however far that is.</summary>
sealed class CoinCounter(Pill pill)
{
    // A float would stick: at 600,000 coins, a frame's share of one coin is less than its last digit.
    double _shown;
    int _distance;

    public Pill Pill => pill;

    public int Target
    {
        get;
        set
        {
            if (value != field)
                (field, _distance) = (value, Math.Abs(value - (int)_shown));
        }
    }

    public void Init(int coins, bool hideUntilFirstChange)
    {
        _shown = Target = coins;
        pill.Text = $"{coins}";
        pill.IsActive &= !hideUntilFirstChange;
    }

    public void Roll(float seconds)
    {
        double left = Target - Math.Floor(_shown);
        if (left == 0)
            return;

        double reach = (double)seconds * _distance / PlayerTweakable.Instance.CoinChangeDuration;
        _shown += Math.Clamp(left, -reach, reach);
        (pill.Text, pill.IsActive) = ($"{Math.Floor(_shown)}", true);
    }
}
