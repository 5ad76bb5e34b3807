/*
 * Exercises the generic quality settings through Thrifty, which draws a crowd one level below the
 * chosen one. The chosen level and the context together give the runtime level; the tests follow
 * it to the display, the switch event and the preferences. The last test looks up device tiers
 * instead, in JSON tables that it writes to a temporary content folder for a second headless game.
 */
using KVR.Modules.QualitySettings;
using Tessary.Platform.Desktop;
using Tessary.Platform.Device;

namespace Tessary.Platform.Tests.OlderLibrary;

public sealed class QualitySettingsTests : PlatformTest
{
    enum Level { Low, Medium, High, Ultra }

    enum Place { Field, Crowd }

    [Fact]
    public void A_context_changes_what_is_drawn_and_only_changes_are_told()
    {
        var settings = new Thrifty();
        List<Thrifty.QualitySwitch> told = [];
        settings.OnApplyQuality += told.Add;

        // Two switches are told: this first one and the change to the crowd. Setting High again in
        // between changes nothing and stays silent.
        settings.Initialize(Level.High, Place.Field);
        settings.SetQuality(Level.High);
        settings.SetContext(Place.Crowd, applyExpensiveChanges: false);

        Assert.Equal(2, told.Count);
        // The old state comes first, then the new one: in the crowd High is drawn as Medium (2 - 1
        // = 1) while the base level stays High.
        Assert.Equal(new(Level.High, Place.Field, Level.High, Level.Medium, Place.Crowd, Level.High, false), settings.LatestQualitySwitch);
        Assert.Equal(QualityTier.Medium, Game.State<Display>().Quality);
    }

    [Fact]
    public void A_level_that_the_engine_lacks_changes_nothing()
    {
        // An error that isn't listed here would fail the test. Ultra is 3, and the engine accepts
        // only 0 to 2.
        Game.Tolerated = ["<QualitySettings> New runtime quality integer value (Ultra = 3) is out of range [0; 3)"];
        var settings = new Thrifty();
        settings.Initialize(Level.High, Place.Field);

        settings.SetQuality(Level.Ultra);

        Assert.Single(Logged, entry => entry.IsFault);
        Assert.Equal((Level.High, QualityTier.High), (settings.CurrentBaseQuality, Game.State<Display>().Quality));
    }

    /// <summary>
    /// A null stands for a step that doesn't exist; the method then returns false and leaves 0 in
    /// its out value. From 3 there is only the way down to 2, and 7, which is no level, has no
    /// neighbour at all.
    /// </summary>
    [Theory]
    [InlineData(0, 1, null)]
    [InlineData(2, 3, 1)]
    [InlineData(3, null, 2)]
    [InlineData(7, null, null)]
    public void Steps_end_at_the_ends(int from, int? up, int? down)
    {
        var settings = new Thrifty();

        Assert.Equal((up != null, up ?? 0), (settings.TryGetIncreasedQuality((Level)from, out Level higher), (int)higher));
        Assert.Equal((down != null, down ?? 0), (settings.TryGetDecreasedQuality((Level)from, out Level lower), (int)lower));
    }

    [Fact]
    public void A_level_is_stored_as_its_number_and_can_be_removed()
    {
        var settings = new Thrifty();

        settings.TrySetPersistedQuality(Level.High);
        Assert.Equal(("2", true), (Game.Preferences.Text("QualitySettings.Level"), settings.WasPersistenceSaved));

        // Null removes the stored level. Without autoSave the change isn't saved, so
        // WasPersistenceSaved falls back to false.
        settings.TrySetPersistedQuality(null, autoSave: false);
        Assert.Equal((false, false), (settings.TryGetPersistedQuality(out _), settings.WasPersistenceSaved));
    }

    /// <summary>
    /// Android is answered from its own file. iOS has none and uses the general one, where "Tier 2"
    /// wins because it stands before "Tier 5". Case matters, so "x1" gives null, whereas a system
    /// that no table lists gives "".
    /// </summary>
    [Theory]
    [InlineData(PlatformType.Android, "X1", "Tier 4")]
    [InlineData(PlatformType.iOS, "X1", "Tier 2")]
    [InlineData(PlatformType.iOS, "x1", null)]
    [InlineData(PlatformType.Mac, "X1", "")]
    public void The_table_of_the_system_comes_first_and_in_it_the_first_exact_entry(PlatformType system, string model, string? tier)
    {
        DirectoryInfo content = Directory.CreateTempSubdirectory();
        string folder = content.CreateSubdirectory("KVR/Resources").FullName;
        File.WriteAllText(Path.Combine(folder, "DeviceTierData_Android.json"), """
            {"platforms": [{"platform": "Android", "devices": [{"model": "X1", "tier": "Tier 4"}]}]}
            """);
        File.WriteAllText(Path.Combine(folder, "DeviceTierData.json"), """
            {"platforms": [{"platform": "iOS", "devices": [{"model": "X1", "tier": "Tier 2"}, {"model": "X1", "tier": "Tier 5"}]}]}
            """);
        using HeadlessGame game = Engine.Game.Headless(new() { ContentFolder = content.FullName });
        Layer.Replace<IPlatformLibrary>(new OtherSystem(system));

        string? found = DeviceSpecs.FindTierForDeviceSlow(new(system, model, "G2"));
        // Deleted before the assertion, so that a wrong tier doesn't leave the folder behind.
        content.Delete(recursive: true);

        Assert.Equal(tier, found);
    }

    sealed class Thrifty() : QualitySettings<Level, Place, Level>(Level.Medium)
    {
        public override Level SelectRuntimeQuality(Level baseQuality, Place context) => context == Place.Crowd ? baseQuality - 1 : baseQuality;

        public override bool TryClassifyDevice(DeviceSpecs device, string? tier, out Level deviceQuality) => Enum.TryParse(tier, out deviceQuality);
    }

    sealed class OtherSystem(PlatformType system) : DesktopPlatformLibrary(DesktopLayer.Current, TimeProvider.System)
    {
        public override SystemInfo System => new(system, "1");
    }
}
