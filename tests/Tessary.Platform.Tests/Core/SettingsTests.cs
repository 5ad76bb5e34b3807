/*
 * Spoils the shipped settings file in one place per case, starts a headless game on a folder
 * holding that copy, and expects the first read of the settings to throw an error naming the file.
 */
using System.Text.RegularExpressions;
using Tessary.Platform.Desktop;

namespace Tessary.Platform.Tests.Core;

public sealed class SettingsTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("\"Authentication\":", "\"Authentification\":")]
    [InlineData("\"Clans\": \".*\",", "")]
    [InlineData("\"Clans\": \".*\"", "\"Clans\": null")]
    [InlineData("\"TimeUrl\"", "\"Comment\": 1, \"TimeUrl\"")]
    public void A_slip_in_the_settings_stops_the_game_and_names_the_file(string right, string wrong)
    {
        string shipped = File.ReadAllText(Path.Combine(new GameSetup().ContentFolder, PlatformSettings.FileName));
        // Without a match the replacement would change nothing, and the test would run on an
        // intact file.
        Assert.Matches(right, shipped);
        File.WriteAllText(Path.Combine(_folder, PlatformSettings.FileName), Regex.Replace(shipped, right, wrong));
        using HeadlessGame game = Game.Headless(new() { ContentFolder = _folder });

        Assert.Contains(PlatformSettings.FileName, Assert.Throws<BrokenContentException>(() => DesktopLayer.Current.Settings).Message);
    }
}
