/*
 * Reads the game's real models and checks their clips, the place of the sword, the mixing of poses
 * and the handling of broken files. The hero's shape is loaded once and shared; Posed has its
 * skeleton work out the bone matrices for some poses and moves one vertex by them, so the tests
 * can compare points instead of matrices.
 */
using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Tests.Models;

public class ShapeTests
{
    static readonly Assets Content = new(new GameSetup().ContentFolder);
    static readonly Shape Hero = new(Content.Bytes("models/hero.glb"));

    [Fact]
    public void Every_model_can_be_read_and_has_the_clips_that_the_game_counts_on() => Assert.All(Content.List("models", "*.glb"), file =>
    {
        var shape = new Shape(Content.Bytes(file));
        string clips = Path.ChangeExtension(file, "clips");
        // A model without a clips file yields no clips here, so for it the test only proves that
        // it can be read.
        foreach (Clip clip in Clip.ReadAll(Content.Has(clips) ? Content.Text(clips) : "").Values)
            Assert.Equal(clip.Seconds, shape.Skeleton.SecondsOf(clip.Name), 0.04f);
    });

    [Fact]
    public void The_sword_is_in_the_right_hand()
    {
        using var game = Game.Headless();
        ModelView facingNorth = game.Scenes.Current.Child("Hero").Add<ModelView>();

        Assert.True(Vector3.Transform(PartOf("Weapon_Sword").Bounds.Middle, Shape.PlaceOf(facingNorth)).X > 0.1f);
    }

    [Fact]
    public void The_upper_body_attacks_on_hips_that_run()
    {
        Pose run = new("Run", 0.15f, 1, IsUpperBody: false), attack = new("AttackSword", 0.28f, 1, IsUpperBody: true);
        Vertex toe = PartOf("Body").Vertices.MinBy(vertex => vertex.Point.Y);
        Vertex hilt = PartOf("Weapon_Sword").Vertices[0], head = PartOf("Head").Vertices[0];
        // For comparison, attackAlone lets the same attack move the whole body.
        Pose[] mixed = [run, attack], attackAlone = [attack with { IsUpperBody = false }];

        // The lowest vertex of the body, a toe, must follow the run alone, to the last bit.
        Assert.Equal(Posed(toe, run), Posed(toe, mixed));
        Assert.True(Vector3.Distance(Posed(hilt, run), Posed(hilt, mixed)) > 0.2f);
        // Hilt and head are both carried by the upper body, so their distance doesn't depend on
        // what the hips do and must match that of the attack alone.
        Assert.Equal(Reach(attackAlone), Reach(mixed), 0.001f);
        // A share of 0 must leave the run as it is, even for a bone that the attack would move.
        Assert.Equal(Posed(hilt, run), Posed(hilt, run, attack with { Share = 0 }), (one, other) => Vector3.Distance(one, other) < 0.001f);

        float Reach(Pose[] poses) => Vector3.Distance(Posed(hilt, poses), Posed(head, poses));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(500)]
    [InlineData(300_000)]
    public void A_file_that_was_cut_short_is_reported_once_and_left_out(int length)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory();
        // The cuts leave an empty file, 500 bytes and 300,000 bytes, so reading can fail at
        // different depths.
        File.WriteAllBytes(Path.Combine(folder.CreateSubdirectory("models").FullName, "hero.glb"), Content.Bytes("models/hero.glb")[..length]);
        List<LogEntry> log = [];
        using var game = new Game(new() { ContentFolder = folder.FullName, LogSinks = [log.Add] });
        using var shelf = new ShapeShelf(game.Assets);

        // As the first Find gives null, ?? asks a second time; the single log entry below proves
        // that the failure is remembered and not reported again.
        Assert.Null(shelf.Find("hero") ?? shelf.Find("hero"));

        Assert.Contains("models/hero.glb", Assert.Single(log).Text);
        folder.Delete(recursive: true);
    }

    static ShapePart PartOf(string name) => Hero.Parts.Single(part => part.Name == name);

    /// <summary>Where the vertex's first bone takes it.</summary>
    static Vector3 Posed(Vertex vertex, params Pose[] poses)
    {
        var skin = new Matrix4x4[Hero.Skeleton.Count];
        Hero.Skeleton.Pose(poses, Matrix4x4.Identity, skin);
        // The cast keeps the lowest byte of Bones, the index of the first bone. Other bones and
        // their weights are left out, so this is not the drawn place of a vertex that several
        // bones share.
        return Vector3.Transform(vertex.Point, skin[(byte)vertex.Bones]);
    }
}
