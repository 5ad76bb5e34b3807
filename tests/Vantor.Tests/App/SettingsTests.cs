/*
 * Checks that the player's settings reach the display and the preferences, in a bare headless game
 * that is made anew for each case.
 */
using KVR.Modules.QualitySettings;
using Vantor.Switches;
using Vantor.Tessary;
using static Vantor.Switches.Settings;

namespace Vantor.Tests.App;

public sealed class SettingsTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(SimpleQuality.High, 60)]
    [InlineData(SimpleQuality.Medium, 30)]
    public void A_modest_machine_saves_its_battery_until_the_player_says_otherwise(SimpleQuality quality, int frameRate)
    {
        Display display = _game.State<Display>();
        Quality.Initialize();
        // Must come before ApplySettings, which is expected to derive the frame rate from this
        // quality while the battery saver is untouched.
        Quality.Instance!.SetQuality(quality);

        ApplySettings();
        Assert.Equal(frameRate, display.FrameRate);

        SetSetting(Setting.BatterySaverEnabled, false);
        Assert.Equal(60, display.FrameRate);
    }

    [Fact]
    public void Only_a_stored_one_is_on_and_clearing_brings_back_the_default()
    {
        // Any number but 1 means off, so a 2 hides the default, which is on, until Clear removes
        // it.
        _game.Preferences.Set("vantor_settings_SoundsEnabled", 2);
        Assert.False(GetSetting(Setting.SoundsEnabled));

        Settings.Clear();
        Assert.True(GetSetting(Setting.SoundsEnabled));
    }
}
