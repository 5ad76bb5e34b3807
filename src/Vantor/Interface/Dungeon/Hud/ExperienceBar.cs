using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Kit;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Hud;

/// <summary>The hero's level and the way to the next. It runs up when experience is won, and stops at each new level for its popup.</summary>
public sealed partial class ExperienceBar : Component
{
    CancellationTokenSource? _update;
    Vector3 _restScale = Vector3.One;
    XpLevelRecord _currentLevelData = null!;
    float _currentXp;
    int _xp, _level;

    static UITweakable.XpBarValues Tuning => UITweakable.Instance.XpBar;

    static ExperienceBar? Instance => Game.Current.State<Live>().Bar.OrNull;

    public static void UpdateXpAndLevelInstant() =>
        Instance?.SetXpAndLevelInstantInternal(PlayerState.CharacterData.XpWithinLevel, PlayerState.CharacterData.XpLevel);

    /// <summary>Ends when the last level-up popup is closed; the bar may still be filling. Cancelled, it shows the new values at once.</summary>
    public static Task UpdateXpAndLevelAsync(CancellationToken token) =>
        Instance?.UpdateXpAndLevelInternalAsync(PlayerState.CharacterData.XpWithinLevel, PlayerState.CharacterData.XpLevel, token)
        ?? Task.CompletedTask;

    protected override void OnCreate()
    {
        if (Instance?.Object.Scene == Object.Scene)
        {
            Object.Destroy();
            return;
        }
        Game.State<Live>().Bar = this;
        UpdateXpAndLevelInstant();
    }

    protected override void OnDestroy() => StopUpdate();

    static float EaseInOut(float t) => t < 0.5f ? 2 * t * t : 1 - (2 * (1 - t) * (1 - t));

    void SetXpAndLevelInstantInternal(int xp, int level)
    {
        (_restScale, _xp, _level) = (Object.Scale, xp, level);
        Settle();
    }

    async Task UpdateXpAndLevelInternalAsync(int xp, int level, CancellationToken token)
    {
        if ((xp, level) == (_xp, _level))
            return;

        float delay = _update is null ? Tuning.DelayBeforeFill : 0;
        StopUpdate();
        Settle();
        _update = CancellationTokenSource.CreateLinkedTokenSource(token);
        (_xp, _level) = (xp, level);

        CancellationTokenSource update = _update;
        try
        {
            await GainLevelsAsync(delay, update.Token);
        }
        catch (OperationCanceledException) when (update != _update)
        {
            return;   // a later update has taken over, which is no reason for the caller to stop
        }
        catch
        {
            Settle();
            throw;
        }
        FinishAsync(update).Drop(this);
    }

    async Task GainLevelsAsync(float delay, CancellationToken token)
    {
        _blocker.IsActive = _currentLevelData.XpLevel < _level;
        if (delay > 0)
            await Frame.Delay(delay, token);
        while (_currentLevelData.XpLevel < _level)
        {
            XpLevelRecord left = _currentLevelData;
            await XpUpAsync(left.XpForLevel, token);
            await LevelUpAsync(XpLevelRecord.GetLevel(left.XpLevel + 1), token);
            await LevelUpPopup.Template.ShowAsync(popup => popup.OpenAsync(0, _currentLevelData, 0, left, token));
        }
        _blocker.IsActive = false;
    }

    async Task FinishAsync(CancellationTokenSource update)
    {
        try
        {
            await XpUpAsync(_xp, update.Token);
        }
        finally
        {
            if (update == _update)
                Settle();
        }
    }

    async Task XpUpAsync(float xp, CancellationToken token)
    {
        float start = _currentXp;
        _gainGlow.IsActive = true;
        await Object.Animate(new(Tuning.TimeToFillXp, Ease.Linear), t => UpdateVisual(_currentLevelData, float.Lerp(start, xp, t)), token);
        _gainGlow.IsActive = false;
    }

    /// <summary>Swells and shrinks; at its largest the number changes and the bar empties.</summary>
    Task LevelUpAsync(XpLevelRecord next, CancellationToken token) => Object.Animate(new(Tuning.TimeToLevelUp, Ease.Linear), t =>
    {
        float swell = 1 - MathF.Abs((2 * EaseInOut(t)) - 1);
        Grow((Tuning.LevelUpMaxScale - 1) * swell);
        _sparks.Pose(t);
        if (t >= 0.5f)
            UpdateVisual(next, 0);
    }, token);

    /// <summary>Grows away from the corner of the screen, so that the star stays in sight.</summary>
    void Grow(float extraScale)
    {
        var root = (Element)Object;
        (root.Scale, root.Shift) = (_restScale + new Vector3(extraScale, extraScale, 0), extraScale * (root.Size + Star.Size) / 2);
    }

    void StopUpdate()
    {
        if (_update is { IsCancellationRequested: false })
            _update.Cancel();
        _update?.Dispose();
    }

    /// <summary>Shows the target, with nothing left of the way there.</summary>
    void Settle()
    {
        _blocker.IsActive = _gainGlow.IsActive = _sparks.IsActive = false;
        Grow(0);
        UpdateVisual(XpLevelRecord.GetLevel(_level), _xp);
    }

    void UpdateVisual(XpLevelRecord level, float xp)
    {
        (_currentLevelData, _currentXp, _levelText.Text) = (level, xp, $"{level.XpLevel}");
        (_bar.Text, _bar.Fill.Value) = Numbers.Experience(level.XpLevel, xp, level.XpForLevel);
    }

    sealed class Live
    {
        public ExperienceBar? Bar { get; set; }
    }
}
