/*
 * Runs the built program with various options and judges it by its exit code, its console, its
 * files and the pictures it saves. Photograph starts it on a scene and reads the picture back;
 * Blocks averages that into coarse colours which can be compared across drivers, while Difference
 * compares single channel values. Each test has its own scratch folder, which Dispose deletes. The
 * qualities and prototype scenes are theory data, so each one is a test case of its own.
 */
using Vantor.Prototypes.Experiments;

namespace Vantor.Desktop.Tests;

/// <summary>
/// Starts the real window, so it needs a display. After a wanted change of the look, take each reference anew:
/// <code>./play --scene still-life --size 320x180 --quality low --picture tests/Vantor.Desktop.Tests/References/low.png</code>
/// </summary>
public sealed class WindowTests : IDisposable
{
    /// <summary>Drivers differ in single pixels, so blocks of them are compared, by their mean colour from 0 to 255.</summary>
    const int Block = 10, Tolerance = 12;

    static readonly string[] Qualities = ["low", "medium", "high"];

    readonly DirectoryInfo _scratch = Directory.CreateTempSubdirectory();

    public static TheoryData<string> EachQuality => [.. Qualities];

    /// <summary>
    /// The names come from the program's own list, so a new prototype is tested without a change
    /// here.
    /// </summary>
    public static TheoryData<string> EachPrototype => [.. ExperimentScenes.All.Select(scene => scene.Name)];

    public void Dispose() => _scratch.Delete(recursive: true);

    [Theory]
    [MemberData(nameof(EachQuality))]
    public void Each_quality_looks_like_its_reference_and_more_so_than_like_the_others(string quality)
    {
        Bitmap reference = Reference(quality);

        Bitmap picture = Photograph("still-life", "--quality", quality);

        // The sizes are compared first, because Zip stops silently at the end of the shorter
        // picture.
        Assert.Equal((reference.Width, reference.Height), (picture.Width, picture.Height));
        // The worst block decides, so a fault in one corner can't vanish in the average.
        Assert.InRange(Blocks(picture).Zip(Blocks(reference), Vector3.Distance).Max(), 0, Tolerance);
        Assert.Equal(quality, Qualities.MinBy(other => Difference(picture, Reference(other))));
    }

    [Theory]
    [MemberData(nameof(EachPrototype))]
    public void A_prototype_is_drawn_without_an_error(string scene)
    {
        Bitmap picture = Photograph(scene, "--quality", "low");

        Assert.True(Blocks(picture).Distinct().Count() > 1, "The picture has only one colour.");
    }

    [Fact]
    public void A_walk_through_the_fog_gives_the_same_picture_every_time()
    {
        string[] midway = ["--after", "3", "--quality", "low"];

        Bitmap first = Photograph("crypt-explored", midway), second = Photograph("crypt-explored", midway);

        // A bright block proves that the walk has uncovered something; two wholly dark pictures
        // would also be equal.
        Assert.Contains(Blocks(first), block => block.X > 120);
        Assert.Equal(first.Pixels, second.Pixels);
    }

    [Fact]
    public void Steady_frames_make_no_garbage()
    {
        ProgramRun run = ProgramRun.Of(["--scene", "crypt", "--size", "320x180", "--quality", "medium", "--after", "3", "--measure", "30"]);

        // The pattern allows any number of spaces before the 0, but no other figure: even one byte
        // per frame fails.
        Assert.Matches("garbage per frame +0 bytes", run.Succeeded().Output);
    }

    [Fact]
    public void The_log_is_kept_in_the_data_folder()
    {
        // Neither folder exists yet, so the program has to create both.
        string folder = Path.Combine(_scratch.FullName, "new", "folder");

        Photograph("still-life", "--data", folder, "--quality", "low");

        Assert.Contains("at Low quality", File.ReadAllText(Path.Combine(folder, "log.txt")));
    }

    [Fact]
    public void A_second_game_on_one_data_folder_says_so_and_does_not_start()
    {
        // The test itself holds the lock, in place of a first game, until the method ends.
        using var first = FolderLock.TryTake(_scratch.FullName);

        ProgramRun second = ProgramRun.Of(["--data", _scratch.FullName, "--size", "320x180", "--picture", Path.Combine(_scratch.FullName, "a.png")]);

        Assert.Equal(1, second.ExitCode);
        Assert.Contains("is already running", second.Errors);
        // The refused game must not have written its preferences into the folder that the other
        // one uses.
        Assert.Empty(_scratch.GetFiles("preferences*"));
    }

    [Fact]
    public void Scenes_are_listed_and_checked_without_a_display()
    {
        // Splitting at white space makes the check ask for the whole name, not for a part of a
        // longer one.
        Assert.Contains("still-life", ProgramRun.Of(["--scenes"], hasDisplay: false).Succeeded().Output.Split());

        ProgramRun run = ProgramRun.Of(["--scene", "attic"], hasDisplay: false);
        Assert.Equal((2, "There is no scene 'attic'. '--scenes' lists them."), (run.ExitCode, run.Errors.Trim()));
    }

    [Fact]
    public void Without_a_display_it_says_so()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only here can a display be taken away.");

        ProgramRun run = ProgramRun.Of(["--scene", "still-life"], hasDisplay: false);

        Assert.Equal(2, run.ExitCode);
        Assert.Contains("There is no display", run.Errors);
    }

    [Fact]
    public void With_a_driver_that_is_too_old_it_says_so()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only here can a driver be told to play old.");

        string[] arguments = ["--scene", "still-life", "--size", "320x180", "--measure", "1"];
        // Mesa then reports OpenGL 2.1, whatever the driver can really do.
        ProgramRun run = ProgramRun.Of(arguments, variable: ("MESA_GL_VERSION_OVERRIDE", "2.1"));

        Assert.Equal(2, run.ExitCode);
        Assert.Contains("OpenGL 3.3", run.Errors);
    }

    static Bitmap Reference(string quality) => Bitmap.Read(File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "References", $"{quality}.png")));

    /// <summary>Pixel by pixel: what tells High from Medium are its edges, and those vanish in a block.</summary>
    static double Difference(Bitmap one, Bitmap other) => one.Pixels.Zip(other.Pixels, (a, b) => Math.Abs(a - b)).Average();

    /// <summary>
    /// Gives the mean red, green and blue of each block, row by row; 320x180 makes 32 x 18 blocks.
    /// Width and height must be multiples of Block, since pixels left over at the right would be
    /// counted in the next block, and those at the bottom would fall outside the array.
    /// </summary>
    static Vector3[] Blocks(Bitmap picture)
    {
        var blocks = new Vector3[picture.Width / Block * (picture.Height / Block)];
        for (int i = 0; i < picture.Width * picture.Height; i++)
        {
            // In a picture 320 wide, pixel 3215 is in row 10 and column 15, so it belongs to block
            // 1 * 32 + 1 = 33.
            int block = (i / picture.Width / Block * (picture.Width / Block)) + (i % picture.Width / Block);
            // A pixel has four bytes, of which the alpha is skipped. Dividing each by the 100
            // pixels of a block makes the sum a mean.
            blocks[block] += new Vector3(picture.Pixels[i * 4], picture.Pixels[(i * 4) + 1], picture.Pixels[(i * 4) + 2]) / (Block * Block);
        }
        return blocks;
    }

    Bitmap Photograph(string scene, params string[] more)
    {
        // A new name for each picture keeps two photographs of one test apart.
        string file = Path.Combine(_scratch.FullName, $"{Guid.NewGuid()}.png");
        // Succeeded comes before the reading, so a failed run shows the program's errors and not
        // just a missing file.
        ProgramRun.Of(["--scene", scene, "--size", "320x180", "--picture", file, .. more]).Succeeded();
        return Bitmap.Read(File.ReadAllBytes(file));
    }
}
