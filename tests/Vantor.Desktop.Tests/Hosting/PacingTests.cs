/*
 * Feeds made-up clock times and frame lengths to the classes that time the frames, so nothing here
 * sleeps or needs a display. Pacer gets the current time and says how long a frame counts and when
 * the next is due; SlownessWatch and RhythmTrial judge long rows of frames. Only the battery test
 * touches the disk, with a folder laid out like Linux's list of power supplies.
 */
using Vantor.Desktop.Hosting;

namespace Vantor.Desktop.Tests.Hosting;

public class PacingTests
{
    const double Period = 1.0 / 60;

    [Fact]
    public void Oversleeping_neither_slows_the_beat_nor_shows_in_the_frames()
    {
        var (pacer, random, now) = (new Pacer(), new Random(1), 5.0);

        for (int frame = 0; frame < 600; frame++)
        {
            Assert.Equal((float)Period, pacer.BeginFrame(now, Period));
            now = pacer.Due + (random.NextDouble() * 0.0015);
        }

        // 600 frames of 1/60 second take 10 seconds from the start at 5. Were each delay added to
        // the beat, about 0.45 seconds would pile up; the tolerance leaves room for the last one
        // only.
        Assert.Equal(15, now, 0.002);
    }

    [Fact]
    public void A_slightly_slower_display_loses_no_play_time()
    {
        var pacer = new Pacer();

        // 5900 frames at 59 a second last 100 seconds. Counting each as 1/60 would give only 98.3.
        double played = Enumerable.Range(0, 5900).Sum(frame => (double)pacer.BeginFrame(frame / 59.0, Period));

        Assert.Equal(100, played, 0.005);
    }

    [Theory]
    [InlineData(true, 0.05f)]
    [InlineData(true, 0.6f, 0.4f)]
    [InlineData(false, 0.034f)]
    [InlineData(false, 0.016f, 0.016f, 9f)]
    public void Only_lasting_slowness_lowers_the_quality(bool lowers, params float[] rhythm)
    {
        var watch = new SlownessWatch();

        // The rhythm repeats over 600 frames. Its last case averages about 3 seconds a frame, yet
        // single hitches between quick frames must not count as slowness.
        Assert.Equal(lowers, Enumerable.Range(0, 600).Any(frame => watch.IsTooSlow(rhythm[frame % rhythm.Length])));
    }

    [Theory]
    [InlineData("Discharging", "System", true)]
    [InlineData("Charging", "System", false)]
    [InlineData("Discharging", "Device", false)]
    public void Only_the_machines_own_battery_is_spared(string status, string scope, bool isSpared)
    {
        DirectoryInfo supplies = Directory.CreateTempSubdirectory();
        supplies.CreateSubdirectory("AC");
        string battery = supplies.CreateSubdirectory("BAT0").FullName;
        File.WriteAllLines(Path.Combine(battery, "status"), [status]);
        File.WriteAllLines(Path.Combine(battery, "scope"), [scope]);

        Assert.Equal(isSpared, PowerSupply.IsAnyDischarging(supplies.FullName));
        supplies.Delete(recursive: true);
    }

    [Fact]
    public void After_a_long_frame_the_missed_ones_are_not_rushed()
    {
        var pacer = new Pacer();
        pacer.BeginFrame(1, Period);

        Assert.Equal(2, pacer.BeginFrame(3, Period), 1e-5);
        // The next frame is due one period after the late one, not at 1 + 2/60, which would make
        // the pacer catch up.
        Assert.Equal(3 + Period, pacer.Due, 1e-9);
    }

    [Theory]
    [InlineData(1, 1, 0.3, true)]    // all is well
    [InlineData(2, 1, 0.3, false)]   // waiting halves the rate
    [InlineData(2, 2, 0.3, true)]    // not waiting doesn't help
    [InlineData(2, 1, 1.4, true)]    // the game itself is slow
    public void The_display_is_waited_for_unless_that_costs_frames(double periodsWaiting, double periodsFree, double periodsBusy, bool waitsInTheEnd)
    {
        // The trial switches this through its callback, and the loop then feeds it the frame times
        // of the mode it chose.
        bool waits = true;
        var trial = new RhythmTrial(wanted => waits = wanted);

        for (int frame = 0; frame < 1000; frame++)
            trial.Note((waits ? periodsWaiting : periodsFree) * Period, periodsBusy * Period, Period);

        Assert.Equal(waitsInTheEnd, waits);
    }
}
