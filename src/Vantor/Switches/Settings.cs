/*
 * Reads and writes on/off choices through the game's preferences, held as 1 or 0 under a key built
 * from the enum name. A read falls back to a default when nothing is stored. A write saves the
 * choice and then applies the battery saver to the display's frame rate.
 */
using KVR.Modules.QualitySettings;
using Vantor.Tessary;

namespace Vantor.Switches;

/// <summary>The player's switches. They live in the preferences, apart from the hero's save.</summary>
public static class Settings
{
    /// <summary>The names are part of the stored keys.</summary>
    public enum Setting { SoundsEnabled, MusicEnabled, BatterySaverEnabled, VisualJoystickEnabled, LocalNotificationsEnabled }

    static Preferences Store => Game.Current.Preferences;

    static Display Display => Game.Current.State<Display>();

    public static string GetPreferenceKey(Setting setting) => $"vantor_settings_{setting}";

    /// <summary>
    /// The battery saver defaults to on unless the quality is High; a null Quality.Instance also
    /// gives true, since null differs from High. A new setting needs a case here, or reading it
    /// without an explicit default throws.
    /// </summary>
    public static bool GetDefaultSetting(Setting setting) => setting switch
    {
        Setting.BatterySaverEnabled => Quality.Instance?.CurrentRuntimeQuality != SimpleQuality.High,
        Setting.SoundsEnabled or Setting.MusicEnabled or Setting.VisualJoystickEnabled or Setting.LocalNotificationsEnabled => true,
        _ => throw new NotImplementedException($"No default setting for property {setting}! "),
    };

    public static bool GetSetting(Setting setting) => GetSetting(setting, GetDefaultSetting(setting));

    /// <summary>
    /// Just a stored 1 counts as on.
    /// </summary>
    public static bool GetSetting(Setting setting, bool defaultValue) => Store.Number(GetPreferenceKey(setting), defaultValue ? 1 : 0) == 1;

    public static void SetSetting(Setting setting, bool value)
    {
        // Stored first, because ApplySettings reads the value back from the store.
        Store.Set(GetPreferenceKey(setting), value ? 1 : 0);
        Store.Save();
        ApplySettings();
    }

    /// <summary>Sets the frame rate. Sound and music follow <c>VantorAudio.UpdateSettings</c>.</summary>
    public static void ApplySettings() =>
        Display.TargetFrameRate = GetSetting(Setting.BatterySaverEnabled) ? Display.DefaultFrameRate : Display.RefreshRate;

    public static void Clear()
    {
        foreach (Setting setting in Enum.GetValues<Setting>())
            Store.Remove(GetPreferenceKey(setting));
    }
}
