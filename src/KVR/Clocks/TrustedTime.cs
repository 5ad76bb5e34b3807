using System.Globalization;

namespace KVR.Clocks;

/// <summary>
/// The rules of both trusted clocks: the device's time plus a measured offset while that can be trusted, else the last time that could be.
/// </summary>
/// <param name="ask">Starts a query at each source.</param>
/// <param name="answer">The time of the best source that has answered since.</param>
/// <param name="validationChanged">Hears the new state while <see cref="Validated"/> still has the old one.</param>
sealed class TrustedTime(
    string offsetKey, string lastValidTimeKey, BootWatch boot, Action ask, Func<DateTime?> answer, Action<bool> validationChanged)
{
    static readonly TimeSpan LastValidTimeThreshold = TimeSpan.FromMinutes(10);

    readonly Preferences _store = Game.Current.Preferences;
    readonly TimeProvider _device = Game.Current.Clock;
    TimeSpan _serverOffset;
    DateTime? _latestValidTime;
    bool _isWaiting;

    public bool Validated
    {
        get;
        private set
        {
            if (value != field)
                validationChanged(value);
            field = value;
        }
    }

    /// <summary>It stops at the ends of the calendar, to which a mad server can send it.</summary>
    public DateTime UtcNow => Validated
        ? new((long)Int128.Clamp((Int128)DeviceNow.Ticks + _serverOffset.Ticks, 0, DateTime.MaxValue.Ticks), DateTimeKind.Utc)
        : LastValidTime;

    public DateTime LastValidTime
    {
        get => _latestValidTime ??= DateTime.TryParse(
            _store.Text(lastValidTimeKey), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out DateTime stored) ? stored : DeviceNow;
        set
        {
            _store.Set(lastValidTimeKey, value.ToString("O", CultureInfo.InvariantCulture));
            _latestValidTime = value;
        }
    }

    DateTime DeviceNow => _device.GetUtcNow().UtcDateTime;

    /// <summary>Trusts the offset of an earlier run, unless the device was restarted or its clock set since.</summary>
    public void Restore()
    {
        if (!TimeSpan.TryParse(_store.Text(offsetKey), CultureInfo.InvariantCulture, out TimeSpan offset) || !boot.IsDateSameSinceLastValidation())
            return;
        _serverOffset = offset;
        Validated = true;
        SaveLastValidTime();
    }

    public void OnStart()
    {
        CheckTime();
        SyncClock();
    }

    public void OnPause(bool isPausing)
    {
        if (!isPausing)
        {
            if (!Validated)
                SyncClock();
            CheckTime();
        }
        SaveLastValidTime();
    }

    public void OnUpdate()
    {
        if (_isWaiting && answer() is { } serverTime)
            Adopt(serverTime);
        if (Validated && UtcNow - LastValidTime > LastValidTimeThreshold)
            SaveLastValidTime();
    }

    public void SyncClock()
    {
        _isWaiting = true;
        ask();
    }

    public void CheckTime()
    {
        if (Validated && !boot.IsDateSameSinceLastValidation())
            Validated = false;
    }

    public void SaveLastValidTime()
    {
        if (Validated)
            LastValidTime = UtcNow;
    }

    void Adopt(DateTime serverTime)
    {
        (_serverOffset, _isWaiting) = (serverTime - DeviceNow, false);
        Validated = true;
        boot.ValidateDate();
        _store.Set(offsetKey, _serverOffset.ToString("c", CultureInfo.InvariantCulture));
        _store.Save();
        SaveLastValidTime();
    }
}
