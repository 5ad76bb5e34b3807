using KVR.Clocks;
using KVR.Core.Ntp;

namespace KVR;

/// <summary>A time that the player can't move by setting the clock. Offline it stands still, so no timer of a game may go by it.</summary>
public sealed class AppDateTime : AutoCreateManager<AppDateTime>
{
    const string ServerOffsetKey = "AppDateTimeServerOffset", LatestValidTimeKey = "AppDateTime_LatestValidTime";
    const string IsEnabledKey = "AppDateTime_IsEnabled";

    NtpClock _ntpClock = null!;   // from OnCreate
    HTTPClock _httpClock = null!;
    TrustedTime _time = null!;
    bool? _isEnabledInternal;

    /// <summary>Tells the new state while <see cref="Validated"/> still has the old one.</summary>
    public static event Action<bool>? OnValidationChanged
    {
        add => Game.Current.State<Listeners>().ValidationChanged += value;
        remove => Game.Current.State<Listeners>().ValidationChanged -= value;
    }

    /// <summary>The device's own time once the game has quit.</summary>
    public static DateTime UtcNow => Instance?.GetUtcNow() ?? Game.Current.Clock.GetUtcNow().UtcDateTime;

    public static bool Validated => Instance?._time.Validated ?? false;
    public static bool Invalid => !Validated;
    public static NtpClock? NtpClock => Instance?._ntpClock;
    public static HTTPClock? HttpClock => Instance?._httpClock;

    /// <summary>What is set is stored, but the clock can't be switched off.</summary>
    public static new bool IsEnabled
    {
        get => true;
        set => Instance?.IsEnabledInternal = value;
    }

    public DateTime LastValidTime
    {
        get => _time.LastValidTime;
        set => _time.LastValidTime = value;
    }

    internal bool IsEnabledInternal
    {
        get => _isEnabledInternal ??= Game.Preferences.Number(IsEnabledKey) != 0;
        set
        {
            _isEnabledInternal = value;
            Game.Preferences.Set(IsEnabledKey, value ? 1 : 0);
        }
    }

    /// <summary>A game calls this once its first scene is there.</summary>
    public static void Initialize() => Create();

    public DateTime GetUtcNow() => _time.UtcNow;

    public void SaveLastValidTime() => _time.SaveLastValidTime();

    public void CheckTime() => _time.CheckTime();

    public void SyncClock() => _time.SyncClock();

    protected override void OnCreate()
    {
        base.OnCreate();
        (_ntpClock, _httpClock) = (new(), new());
        _time = new(ServerOffsetKey, LatestValidTimeKey, new DateChangedDetector(), Ask, Answer, Game.State<Listeners>().Tell);
        _time.Restore();
    }

    protected override void OnStart() => _time.OnStart();

    protected override void OnUpdate() => _time.OnUpdate();

    protected override void OnApplicationPause(bool isPaused) => _time.OnPause(isPaused);

    void Ask()
    {
        _ntpClock.Sync();
        this.StartCoroutine(_httpClock.Sync());
    }

    DateTime? Answer() => _ntpClock.Ready ? _ntpClock.ServerTime : _httpClock.Ready ? _httpClock.ServerTime : null;

    sealed class Listeners
    {
        public event Action<bool>? ValidationChanged;

        public void Tell(bool isValidated) => ValidationChanged?.Invoke(isValidated);
    }
}
