using Vantor.GameData.Tuning;
using Vantor.Interface.Dungeon.Hud;

namespace Vantor.Gameplay.Fights;

/// <summary>The retreat button and its label: one press starts the countdown, the next calls it off.</summary>
sealed class RetreatCountdown(DungeonUI ui, CancellationToken token)
{
    /// <summary>Who presses again sooner is hammering to get away, and calls nothing off. In real seconds.</summary>
    const double Hammering = 0.6;

    Task _press = ui.EscapeButton.WhenTapAsync(token);
    double? _endTime;
    double _lastPress;
    int _secondsShown;

    public bool IsRunning => _endTime != null;

    public bool HasRunOut => Time.Elapsed > _endTime;

    /// <param name="isAllowed">When it isn't, presses are swallowed and a running countdown ends.</param>
    public void Update(bool isAllowed)
    {
        float duration = Tweakable.Instance.EscapeDuration;
        if (_press.IsCompletedSuccessfully)
        {
            if (!IsRunning || Time.UnscaledElapsed - _lastPress > Hammering)
                (_endTime, _secondsShown) = (IsRunning ? null : Time.Elapsed + duration, 0);
            _lastPress = Time.UnscaledElapsed;
            _press = ui.EscapeButton.WhenTapAsync(token);
        }
        if (!isAllowed)
            _endTime = null;

        double remaining = _endTime - Time.Elapsed ?? duration;
        ui.EscapeButton.SetProgress(1 - (float)remaining / duration);
        ui.EscapeLabel.IsActive = IsRunning;
        if (IsRunning)
            Announce((int)MathF.Ceiling((float)remaining));
    }

    void Announce(int seconds)
    {
        if (seconds == _secondsShown)
            return;

        _secondsShown = seconds;
        ui.EscapeLabel.Text = $"Retreating in {seconds} second{(seconds == 1 ? "" : "s")}";
        ui.EscapeLabel.Punch(0.2f, 0.3f).Drop(ui);
    }
}
