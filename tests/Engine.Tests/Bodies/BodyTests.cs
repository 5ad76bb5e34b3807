/*
 * Checks the shape that a body gets from its object, where rays strike it, and when two bodies
 * report a touch. Shape and rays need no game; touches are found as frames run. A body stands on
 * its position, so its height counts upwards from there.
 */
namespace Engine.Tests;

public class BodyTests
{
    [Fact]
    public void A_body_takes_the_place_turn_and_scale_of_its_object()
    {
        var bench = new SceneObject { LocalPosition = new(4, 1, 0), Scale = new(3) };
        bench.FaceTowards(new(9, 1, 0));

        // The object faces along X, so the offset of 1, scaled to 3, moves the centre from 4 to 7.
        // The depth of 3 then spans 5.5 to 8.5 and the width of 6 lies along Z.
        Body body = bench.Add<Body>(body => (body.Size, body.Offset) = (new(2, 1, 1), new(0, 0, 1)));

        Assert.True(Vector2.Distance(new(5.5f, -3), body.Footprint.Bounds.Min) < 0.001f);
        Assert.True(Vector2.Distance(new(8.5f, 3), body.Footprint.Bounds.Max) < 0.001f);
        Assert.Equal((1, 4), (body.Bottom, body.Top));
    }

    /// <summary>
    /// The lid is at height 2, 8 below the start. The point 0.9, 0.9 is inside the square but 1.27
    /// from the middle, outside a circle of radius 1; 0.6, 0.6 is only 0.85 away.
    /// </summary>
    [Theory]
    [InlineData(false, 0.9f, 0.9f, 8f)]
    [InlineData(true, 0.9f, 0.9f, null)]
    [InlineData(true, 0.6f, 0.6f, 8f)]
    [InlineData(false, 1.1f, 0, null)]
    public void A_ray_from_above_meets_the_lid(bool isRound, float x, float z, float? distance)
    {
        Body body = new SceneObject().Add<Body>(body => (body.Size, body.IsRound) = (new(2), isRound));

        Assert.Equal(distance, body.Hit(new(new(x, 10, z), -Vector3.UnitY)));
    }

    [Fact]
    public void A_level_ray_meets_the_side_ahead_of_it_only()
    {
        Body column = new SceneObject().Add<Body>(body => (body.Size, body.IsRound) = (new(2), true));

        // The near side is at -1, 4 away from -5. The other two rays start beyond the column and
        // pass above its top.
        Assert.Equal(4, column.Hit(new(new(-5, 1, 0), Vector3.UnitX)));
        Assert.Null(column.Hit(new(new(5, 1, 0), Vector3.UnitX)));
        Assert.Null(column.Hit(new(new(-5, 3, 0), Vector3.UnitX)));
    }

    [Fact]
    public void Both_sides_hear_of_a_touch_once_and_its_end_comes_however_it_ends()
    {
        using HeadlessGame game = Game.Headless();
        List<string> heard = [];
        Body mat = game.Scenes.Current.Child("Mat").Add<Body>();
        (mat.Touched, mat.Left) = (_ => heard.Add("on"), _ => heard.Add("off"));
        Body foot = game.Scenes.Current.Child("Foot").Add<Body>();
        (foot.Touches, foot.Met) = (true, other => heard.Add(other.Object.Name));

        // The foot is away, touching, still touching, away and touching again. The second touching
        // frame must report nothing.
        foreach (float x in new[] { 3, 0.9f, 0.2f, 1.1f, 0 })
        {
            foot.Position = new(x, 0, 0);
            game.RunFrame();
        }
        // No frame runs after this, so the last "off" has to come from the destruction itself.
        foot.Object.DestroyNow();

        Assert.Equal(["on", "Mat", "off", "on", "Mat", "off"], heard);
    }
}
