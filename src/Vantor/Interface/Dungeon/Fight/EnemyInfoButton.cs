using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>One kind of enemy in the strip: its face, how many are alive, and the damage that they deal together in a second.</summary>
public sealed class EnemyInfoButton : Control
{
    readonly Picture _portrait = new() { Width = 86, Height = 86, Anchor = Anchor.Top, Margin = new(0, 9, 0, 0), IsRound = true, Fit = Fit.Cover };
    readonly Label _stats = new() { Style = Style.Strong.At(21), Anchor = Anchor.Bottom, Margin = new(6, 0, 6, 10), Wraps = false, Shrinks = true };
    readonly Badge _amount = new() { Margin = new(0, -4, -2, 0) };

    public EnemyInfoButton()
    {
        (Width, Height, Sound) = (120, 140, null);
        Children.Add(_portrait);
        Children.Add(_stats);
        Children.Add(_amount);
        Add<Beckoning>();
    }

    public EnemyRecord Enemy { get; private set; } = null!;

    /// <summary>Of each of the living.</summary>
    public IReadOnlyList<int> Healths { get; private set; } = [];

    public void Configure(EnemyRecord enemy, IReadOnlyList<int> healths)
    {
        bool looksTheSame = ReferenceEquals(enemy, Enemy) && healths.Count == Healths.Count;
        (Enemy, Healths) = (enemy, healths);
        if (looksTheSame)
            return;
        (Name, _portrait.Image, _amount.Text) = (enemy.Name, enemy.GetPortrait(), $"{healths.Count}x");
        _stats.Text = $"{healths.Count * enemy.DamagePerSecond:f1}<sprite name=\"DPS\">";
        _amount.PlayMotion("BadgePulse").Drop();
    }

    protected override void Paint(Look look) => Image = PanelOf("card", look is Look.Pressed ? Look.Hover : look);

    /// <summary>The face moves for as long as the chip can be pressed.</summary>
    sealed class Beckoning : Component
    {
        protected override void OnUpdate()
        {
            var chip = (EnemyInfoButton)Object;
            chip._portrait.Scale = new(chip.CanInteract ? 1 + (0.05f * Motions.Pulse()) : 1);
        }
    }
}
