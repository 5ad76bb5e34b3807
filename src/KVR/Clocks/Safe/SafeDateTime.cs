using KVR.Clocks;
using Tessary.Services.DateTime;
using Tessary.Services.DateTime.Clock;

namespace Tessary.Services;

/// <summary>The platform's twin of <see cref="KVR.AppDateTime"/>, which starts when it is first used. Offline it stands still.</summary>
public static class SafeDateTime
{
    const string SafeDateTimeServerOffset = "SafeDateTime_ServerOffset", LatestValidTimeKey = "SafeDateTime_LatestValidTime";

    /// <summary>Tells the new state while <see cref="Validated"/> still has the old one.</summary>
    public static event Action<bool>? OnValidationChanged
    {
        add => Started.ValidationChanged += value;
        remove => Started.ValidationChanged -= value;
    }

    public static System.DateTime UtcNow => Time.UtcNow;
    public static bool Validated => Time.Validated;

    internal static TrustedTime Time => Started.Time;

    static Works Started => Game.Current.State<Works>();

    /// <summary>Makes the next run begin without trust. This one goes on as it is.</summary>
    internal static void InvalidateCache()
    {
        Game.Current.Preferences.Remove(SafeDateTimeServerOffset);
        Game.Current.Preferences.Remove(LatestValidTimeKey);
    }

    sealed class Works
    {
        readonly NtpClock _ntpClock = new();
        readonly HttpClock _httpClock = new();

        public Works()
        {
            Time = new(SafeDateTimeServerOffset, LatestValidTimeKey, new DateChangedDetector(), Ask, Answer, now => ValidationChanged?.Invoke(now));
            SafeDateTimeListener.Create();
            Time.Restore();
        }

        public event Action<bool>? ValidationChanged;

        public TrustedTime Time { get; }

        void Ask()
        {
            _ntpClock.Sync();
            _httpClock.Sync();
        }

        System.DateTime? Answer() => _ntpClock.IsReady() ? _ntpClock.GetServerTime() : _httpClock.IsReady() ? _httpClock.GetServerTime() : null;
    }
}
