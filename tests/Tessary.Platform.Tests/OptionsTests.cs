/*
 * Pins the defaults and fallbacks of the options with which a platform is set up: environment,
 * project, logging, telemetry, dispatch and storage. The tests build an options object and read it
 * back; only the one about the data folder starts a game, because the default path comes from
 * there.
 */
using Tessary.Platform.Logging;
using Tessary.Platform.Telemetry;
using Tessary.Platform.Threading;
using static Tessary.Platform.PlatformEnvironment;

namespace Tessary.Platform.Tests;

public sealed class OptionsTests
{
    [Fact]
    public void Only_a_build_that_asks_for_production_alone_gets_it()
    {
        Assert.Equal(Staging, new TessaryPlatformOptions("game").Environment);
        Assert.Equal(Production, new TessaryPlatformOptions("game", Production).Environment);
        Assert.Equal(Production, new TessaryPlatformOptions(new PlatformEnvironmentEvaluator { IsProduction = true }).Environment);
        // When both flags are set, alpha wins over production.
        Assert.Equal(Alpha, new TessaryPlatformOptions(new PlatformEnvironmentEvaluator { IsProduction = true, IsAlpha = true }).Environment);
    }

    /// <summary>
    /// A token that is set afterwards takes the place of the project given to the constructor.
    /// </summary>
    [Fact]
    public void The_game_token_is_the_project() => Assert.Equal("other", new TessaryPlatformOptions("game") { GameTokenId = "other" }.ProjectId);

    /// <summary>
    /// Sandbox and Internal go by other names in text, "development" and "staging". A value outside
    /// the enum, such as 9, doesn't throw but becomes "unknown" with the Info level.
    /// </summary>
    [Theory]
    [InlineData(Sandbox, "development", PlatformLogLevel.Debug)]
    [InlineData(Internal, "staging", PlatformLogLevel.Info)]
    [InlineData(Alpha, "alpha", PlatformLogLevel.Warn)]
    [InlineData(Production, "production", PlatformLogLevel.Warn)]
    [InlineData((PlatformEnvironment)9, "unknown", PlatformLogLevel.Info)]
    public void An_environment_has_a_name_and_a_log_that_stays_on_the_computer(PlatformEnvironment environment, string name, PlatformLogLevel level)
    {
        var log = PlatformLoggerOptions.DefaultOptions(environment);

        Assert.Equal((name, level, false), (environment.ToLowercaseString(), log.LogLevel, log.RemoteLoggerOptions.IsEnabled));
    }

    /// <summary>
    /// Rates from 0 to 1 are kept. Others aren't clamped to the nearest end but become 0, so 1.5
    /// uploads nothing rather than everything.
    /// </summary>
    [Theory]
    [InlineData(0.25, 0.25)]
    [InlineData(1, 1)]
    [InlineData(1.5, 0)]
    [InlineData(-0.1, 0)]
    [InlineData(double.NaN, 0)]
    public void A_sampling_rate_that_is_no_share_uploads_nothing(double given, double kept) =>
        Assert.Equal(kept, new TelemetryOptions { SamplingRate = given }.SamplingRate);

    /// <summary>
    /// A default struct skips the parameterless constructor and keeps the zero value, Main.
    /// Replacing new() with default would therefore move work to the main thread.
    /// </summary>
    [Fact]
    public void New_dispatch_options_mean_the_background_and_blank_ones_the_main_thread() =>
        Assert.Equal((ThreadType.Background, ThreadType.Main), (new DispatchOptions().ThreadType, default(DispatchOptions).ThreadType));

    [Fact]
    public void Installs_are_recorded_in_the_data_folder_of_the_game()
    {
        using HeadlessGame game = Game.Headless(new() { DataFolder = "saves" });

        Assert.Equal("saves", new PlatformIdentificationOptions().StoragePath);
        Assert.Equal("elsewhere", new PlatformIdentificationOptions(storagePath: "elsewhere").StoragePath);
    }
}
