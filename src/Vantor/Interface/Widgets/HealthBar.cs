using Vantor.GameData.Tuning;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

/// <summary>The bar over an enemy or the pet. After damage a pale trail follows it down; when that has reached 0 the bar hides.</summary>
public sealed partial class HealthBar : Component
{
    int _health, _healthMax;

    /// <summary>The bar with the icons that stand on it.</summary>
    public Element Sign { get; private set; } = null!;

    /// <summary>In one row above the bar: the mark of a quest's foe, and what its owner adds.</summary>
    public Row Icons { get; } = new() { Anchor = Anchor.Centre };

    public int Health
    {
        get => _health;
        set
        {
            if (value == _health)
                return;
            _healthMax = Math.Max(_healthMax, value);
            Show(value);
            _animation.Play(Hit);
        }
    }

    public Colour Colour
    {
        get => _instantBar.Colour;
        set => (_instantBar.Colour, _followBar.Colour) = (value, Theme.TrailOf(value));
    }

    /// <summary>Starts again at full health. Showing the bar is left to its owner.</summary>
    public void Configure(int healthMax, bool isRequiredMonster)
    {
        if (healthMax < 1)
        {
            Object.IsActive = false;
            return;
        }
        Health = _healthMax = healthMax;
        _followBar.Value = _instantBar.Value = 1;
        _requiredMonsterContainer.IsActive = isRequiredMonster;
    }

    protected override void OnUpdate()
    {
        _followBar.Value = MathF.Max(_instantBar.Value, _followBar.Value - (Time.Delta * EnemyTweakable.Instance.HealthBarChangeSpeed));
        if (_health <= 0 && _followBar.Value <= _instantBar.Value)
            Object.IsActive = false;
    }

    void Show(int health) => (_health, _label.Text, _instantBar.Value) = (health, $"{health}", health / (float)_healthMax);
}
