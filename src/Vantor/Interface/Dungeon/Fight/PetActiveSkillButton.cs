using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Fight;

/// <summary>The button of the pet's skill, with its cooldown and the uses that are left. It throbs in red while the pet is in danger.</summary>
public sealed partial class PetActiveSkillButton : Component
{
    const float ThrobSeconds = 0.6f, ThrobGrowth = 0.1f;

    public void SetSprite(string? sprite) => _button.Icon.Show(sprite);

    /// <summary>Below 0 there is no limit.</summary>
    public void SetUsagesLeft(int amount) => _usagesLeft.Show(amount >= 0 ? $"{amount}" : null);

    /// <summary>The share of the cooldown that is left. Only exactly 0 makes it ready.</summary>
    public void SetProgress(float progress)
    {
        _button.Shade.Value = progress;
        _button.IsReady = _button.IsInteractable = progress == 0;
    }

    public void PlayDangerAnimation(bool shouldPlay) => (_alarm.IsActive, _button.Scale) = (shouldPlay, Vector3.One);

    public Task WhenTapAsync(CancellationToken token) => _button.NextPress(token);

    protected override void OnUpdate()
    {
        if (!_alarm.IsActive)
            return;
        _alarm.Opacity = Motions.Pulse(ThrobSeconds);
        _button.Scale = new(1 + (ThrobGrowth * _alarm.Opacity));
    }
}
