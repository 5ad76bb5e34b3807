/*
 * Runs a toast through its stages by two flags and a clock. Configure starts or restarts it, and
 * OnUpdate then fills the bar, waits, plays the leaving motion and at last hides the object, which
 * frees the toast for another challenge. The clock stands still while a motion plays.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero.Quests;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The toast of one challenge: it slides in, fills its bar to the new count, stays a moment and leaves.</summary>
public sealed partial class ProgressChallengeNotification : Component
{
    const string Appear = "ProgressAppearAnimation", Disappear = "ProgressDisappearAnimation";

    float _seconds, _startFill;
    bool _isFilling, _isLeaving;

    /// <summary>The challenge that it shows, or showed last.</summary>
    public ProgressChallengeTracker? Tracker { get; private set; }

    /// <summary>A challenge that is new to this toast is taken to have advanced by one.</summary>
    public void Configure(ProgressChallengeTracker tracker, Colour backgroundColor)
    {
        if (tracker != Tracker)
        {
            _icon.Show(tracker.GetSprite());
            (Tracker, _description.Text) = (tracker, tracker.GetDescription());
            // With progress 3 of 5 it starts at 2/5 and a fill of 0.4, then runs up to 0.6.
            ShowCount(tracker.Progress - 1, tracker.Amount);
        }
        // A leaving toast is still active, so activating it below would not start the slide in.
        if (_isLeaving)
            _motions.Play(Appear);

        (_seconds, _isFilling, _isLeaving) = (0, true, false);
        (_bar.Fill.Value, _background.Colour) = (_startFill, backgroundColor);
        ShowDone(false);
        Object.Parent!.Children.Move(Object, 0);
        Object.IsActive = true;
    }

    protected override void OnUpdate()
    {
        if (_motions.IsPlaying || Tracker is null)
            return;

        // Not set back after filling, so the time until it leaves includes the time the bar took
        // to fill.
        _seconds += Time.Delta;
        if (_isLeaving)
            Object.IsActive = false;
        else if (_isFilling)
            Fill(Tracker, _seconds / UITweakable.Instance.ProgressChallengeProgressBarDuration);
        else if (_seconds >= UITweakable.Instance.ProgressChallengeNotificationDuration)
            Leave();
    }

    void Fill(ProgressChallengeTracker tracker, float share)
    {
        _bar.Fill.Value = float.Lerp(_startFill, tracker.Progress / (float)tracker.Amount, MathF.Min(share, 1));
        _isFilling = share < 1;
        if (_isFilling)
            return;
        // Also moves _startFill to the count reached, from where the next advance of this
        // challenge will fill.
        ShowCount(tracker.Progress, tracker.Amount);
        ShowDone(tracker.IsFinished);
    }

    void Leave()
    {
        _isLeaving = true;
        _motions.Play(Disappear);
    }

    void ShowCount(int progress, int amount) => (_count.Text, _startFill) = ($"{progress}/{amount}", progress / (float)amount);

    void ShowDone(bool isDone) => (_count.IsActive, _checkMark.IsActive, _bar.Fill.Colour) = (!isDone, isDone, isDone ? Theme.Good : Theme.Gold);
}
