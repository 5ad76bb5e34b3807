using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The hero's health or mana: an icon, a bar and the number, which swell at a gain and flinch at a loss.</summary>
public sealed class PoolGauge : Element
{
    /// <summary>The icon covers no more than the rim of the bar, since the last of the fill matters most.</summary>
    const float BesideIcon = 60;

    readonly ProgressBarWithShadow _bar;
    readonly MotionPlayer _motions;
    readonly string _gain, _loss;

    /// <param name="name">Also names its motions.</param>
    public PoolGauge(string name, string icon, Colour colour, float width)
    {
        (Name, Height, Anchor, IgnoresPointer) = (name, 52, Anchor.Left, true);
        (_gain, _loss) = (name + "Added", name + "Removed");
        _bar = ProgressBarWithShadow.Template(colour, width).Build();
        Children.Add(new Panel { Anchor = Anchor.Left, Margin = new(BesideIcon, 0, 0, 0), Children = { _bar.Object } });
        Children.Add(new Icon(icon, 66) { Anchor = Anchor.Left });
        _motions = this.AddMotions(_gain, _loss);
        _bar.Label.Text = "0";
    }

    public int Amount
    {
        get;
        set
        {
            if (value == field)
                return;
            _motions.Play(value > field ? _gain : _loss);
            (field, _bar.Label.Text) = (value, $"{value}");
            _bar.Change(value);
        }
    }

    public void Init(int amount, int amountWhenFull) => _bar.Init(amount, amountWhenFull);
}
