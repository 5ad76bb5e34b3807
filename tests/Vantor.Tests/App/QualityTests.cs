/*
 * Checks how the game settles on a quality level at its start and how that level reaches the
 * display as tier, shader keywords and frame rate. Start makes a game with a given device model
 * and, if wanted, a stored level, and gathers the log in _log. The tests then compare the Quality
 * module with the game's Display.
 */
using KVR.Modules.QualitySettings;
using Tessary.Platform.Desktop;
using Vantor.App;
using Vantor.Tessary;

namespace Vantor.Tests.App;

public sealed class QualityTests
{
    const string Key = "QualitySettings.Level", Card = "Desktop (graphics card)";

    readonly List<LogEntry> _log = [];

    /// <summary>
    /// A stored level wins over the model, and an unknown model gets Medium. A stored 7 is out of
    /// range and ends at Low, even on a card that would have had High by its model.
    /// </summary>
    [Theory]
    [InlineData("Desktop (software rendering)", null, SimpleQuality.Low, "", 30)]
    [InlineData("Desktop (integrated graphics)", null, SimpleQuality.Medium, "MATERIAL_QUALITY_MEDIUM", 30)]
    [InlineData(Card, null, SimpleQuality.High, "MATERIAL_QUALITY_HIGH", 60)]
    [InlineData("Abacus", null, SimpleQuality.Medium, "MATERIAL_QUALITY_MEDIUM", 30)]
    [InlineData(Card, 0, SimpleQuality.Low, "", 30)]
    [InlineData("Abacus", 2, SimpleQuality.High, "MATERIAL_QUALITY_HIGH", 60)]
    [InlineData(Card, 7, SimpleQuality.Low, "", 30)]
    public void A_stored_level_comes_before_the_model_and_both_before_the_settings(
        string model, int? stored, SimpleQuality level, string keyword, int frameRate)
    {
        using HeadlessGame game = Start(model, stored);
        game.Tolerated = ["<QualitySettings> New runtime quality integer value (7 = 7) is out of range [0; 3)"];
        Display display = game.State<Display>();

        // The cast compares by number, so both enums must keep their levels in the same order.
        Assert.Equal((level, (QualityTier)level), (Quality.Instance!.CurrentRuntimeQuality, display.Quality));
        Assert.Equal((keyword, frameRate), (string.Concat(display.ShaderKeywords), display.FrameRate));
        Assert.Contains(_log, entry => entry.Text == "<QualitySettings> Quality: Medium, Initialize Context: Default");
    }

    [Fact]
    public void Another_quality_reaches_the_window_and_the_frame_rate_but_is_not_stored()
    {
        using HeadlessGame game = Start(Card, stored: null);
        Display display = game.State<Display>();

        Quality.Instance!.SetQuality(SimpleQuality.Low);

        // Low set during the game brings its own keyword, whereas a start at Low leaves the
        // keywords empty, as the table above expects.
        Assert.Equal((QualityTier.Low, "MATERIAL_QUALITY_LOW", 30), (display.Quality, string.Concat(display.ShaderKeywords), display.FrameRate));
        Assert.False(game.Preferences.Has(Key));
    }

    HeadlessGame Start(string model, int? stored)
    {
        // Prepare has to run ahead of the game's own start steps, because they choose the quality
        // from the model and the stored level.
        return Game.Headless(VantorGame.Setup with { Start = [Prepare, .. VantorGame.Setup.Start], LogSinks = [_log.Add] });

        void Prepare(Game game)
        {
            DesktopLayer.Current.DeviceModel = model;
            if (stored is { } level)
                game.Preferences.Set(Key, level);
        }
    }
}
