using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Avatars;

/// <summary>The seconds in which enemies can't see him, counted down over his head.</summary>
partial class PlayerController
{
    Label _invisibilitySeconds = null!;
    ParticleView _smokeTrail = null!;
    float _invisibilityRemainingTime;
    int _secondsShown;

    /// <summary>The seconds that are left, which nothing may cover.</summary>
    public Element InvisibilityStatus { get; private set; } = null!;

    public bool IsInvisible => _invisibilityRemainingTime > 0;

    /// <summary>The map and other things that the player reads don't eat into the spell's time.</summary>
    public bool IsInvisibilityTimerPaused { get; set; }

    public void SetInvisibleRemainingTime(float remainingTime)
    {
        bool wasInvisible = IsInvisible;
        _invisibilityRemainingTime = remainingTime;
        if (IsInvisible != wasInvisible)
            SetInvisibleEffectEnabled(IsInvisible);
    }

    /// <summary>Switches only the look.</summary>
    public void SetInvisibleEffectEnabled(bool isEnabled)
    {
        if (isEnabled)
            Object.Spawn(Effects.Vanish, Position, Object.Rotation);
        _smokeTrail.IsEnabled = InvisibilityStatus.IsActive = isEnabled;
        Visual.Layer = isEnabled ? LayerNames.InvisiblePlayerCharacters : LayerNames.PlayerCharacters;
    }

    void CountInvisibilityDown()
    {
        if (!IsInvisible || IsInvisibilityTimerPaused)
            return;
        float before = _invisibilityRemainingTime, left = before - Time.Delta;
        if (before > Looks.ReappearEffectTime && left <= Looks.ReappearEffectTime)
            Object.Create(Effects.Reappear);
        if ((int)left + 1 != _secondsShown)
            _invisibilitySeconds.Text = $"{_secondsShown = (int)left + 1}";
        SetInvisibleRemainingTime(left);
    }
}
