using System.Globalization;

namespace CorvaneCore.Backend;

/// <summary>Reads members of enumerations from the preferences.</summary>
static class StoredEnum
{
    /// <summary>An exact name or a plain number. Lists and blanks, which the runtime would take, give null.</summary>
    public static T? Read<T>(string key) where T : struct, Enum
    {
        string text = Game.Current.Preferences.Text(key);
        bool isPlain = Enum.GetNames<T>().Contains(text) || int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out _);
        return isPlain && Enum.TryParse(text, out T value) && Enum.IsDefined(value) ? value : null;
    }
}
