namespace KVR;

/// <summary>The player's id as games kept it before there were accounts.</summary>
public static class PlayerProfile
{
    public static event Action? PlayerIdChanged
    {
        add => Id.Changed += value;
        remove => Id.Changed -= value;
    }

    public static string PlayerId
    {
        get => Id.Info;
        set => Id.Info = value;
    }

    static PlayerInfo Id => Game.Current.State<Entries>().PlayerId;

    /// <summary>One text in the preferences, which is saved as soon as it changes and can't be emptied.</summary>
    public sealed class PlayerInfo(string key)
    {
        string? _currentInfo;

        public event Action? Changed;

        public string Key => key;

        public string Info
        {
            get => string.IsNullOrEmpty(_currentInfo) ? _currentInfo = Game.Current.Preferences.Text(key) : _currentInfo;
            set
            {
                if (string.IsNullOrEmpty(value) || value == _currentInfo)
                    return;
                Game.Current.Preferences.Set(key, _currentInfo = value);
                Game.Current.Preferences.Save();
                Changed?.Invoke();
            }
        }

        public bool InfoAsBool
        {
            get => Info == bool.TrueString;
            set => Info = value.ToString();
        }
    }

    sealed class Entries
    {
        public PlayerInfo PlayerId { get; } = new("KVR.Core.PlayerProfile.PlayerId");
    }
}
