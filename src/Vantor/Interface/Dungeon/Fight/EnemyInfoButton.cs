using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>One kind of enemy in the strip: its face and name, how many are alive, and the damage that they deal together in a second.</summary>
public sealed class EnemyInfoButton : Control
{
    readonly Picture _portrait = new() { Width = 72, Height = 72, Anchor = Anchor.Left, Margin = new(12, 0, 0, 0), IsRound = true, Fit = Fit.Cover };
    readonly Label _name = new() { Style = Style.Strong.At(24), Wraps = false, Shrinks = true };
    readonly Label _stats = new() { Style = Style.Strong.At(21).In(Theme.Bad), Wraps = false };
    readonly Badge _amount = new() { Anchor = Anchor.BottomLeft, Margin = new(-6, 0, 0, -2) };
    (EnemyRecord? Enemy, int Count) _described;

    public EnemyInfoButton()
    {
        (Width, Height, Sound) = (350, 94, null);
        var unit = new Label("per second", Style.Body.At(21).In(Theme.Muted)) { Wraps = false };
        var threat = new Row { Spacing = 6, Children = { _stats, unit } };
        Children.Add(_portrait);
        Children.Add(new Column { Anchor = Anchor.Left, Width = 246, Margin = new(94, 0, 0, 0), Children = { _name, threat } });
        Children.Add(_amount);
        Add<Beckoning>();
    }

    public EnemyRecord Enemy { get; set; } = null!;

    /// <summary>Of each of the living.</summary>
    public List<int> Healths { get; } = [];

    /// <summary>Shows <see cref="Enemy"/> and <see cref="Healths"/> as they are now.</summary>
    public void Describe()
    {
        if (ReferenceEquals(Enemy, _described.Enemy) && Healths.Count == _described.Count)
            return;
        _described = (Enemy, Healths.Count);
        (Name, _name.Text, _portrait.Image, _amount.Text) = (Enemy.Name, Enemy.Name, Enemy.GetPortrait(), $"{Healths.Count}x");
        _stats.Text = $"{Healths.Count * Enemy.DamagePerSecond:f1}<sprite name=\"DPS\">";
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
