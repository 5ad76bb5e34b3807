/*
 * Checks the arithmetic of places and the motions that run over time. The first tests use bare
 * objects or vectors and need no game; the motions advance only as a headless game runs its
 * frames. Results are compared through Near, which allows a thousandth for rounding.
 */
namespace Engine.Tests;

/// <summary>Where objects stand, and how they move by themselves.</summary>
public class PlaceTests
{
    [Fact]
    public void A_child_moves_turns_and_grows_with_its_parent()
    {
        var boat = new SceneObject { LocalPosition = new(10, 0, 0) };
        SceneObject bow = boat.Child("Bow", at: new(0, 1, 2));
        Near(new(10, 1, 2), bow.Position);

        // The goal's height is ignored, so the boat stays level and its forward turns from +z to
        // +x. The bow's (0, 1, 2) is scaled to (0, 2, 6), turned to (6, 2, 0) and moved by 10 to
        // (16, 2, 0).
        boat.FaceTowards(new(20, 5, 0));
        boat.Scale = new(1, 2, 3);

        Near(new(16, 2, 0), bow.Position);
        Near(Vector3.UnitX, bow.Forward);

        bow.Position = new(10, 0, 4);
        // Setting a world position goes the other way: 4 metres north of a boat that faces east is
        // 4 to its left, and the scale along x is 1.
        Near(new(-4, 0, 0), bow.LocalPosition);
    }

    /// <summary>
    /// A generous limit stops at the goal, 0.5236 is 30 degrees, and a goal straight behind is
    /// approached by way of the east.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 10, 1, 0)]
    [InlineData(1, 0, 0, 0.5236f, 0.5f, 0.866f)]
    [InlineData(0, 0, -1, 1.5708f, 1, 0)]
    public void North_turns_towards_a_goal_by_at_most_an_angle(float x, float y, float z, float most, float east, float north) =>
        Near(new(east, 0, north), Vector3.UnitZ.TurnTowards(new(x, y, z), most));

    [Fact]
    public void A_look_goes_along_its_direction()
    {
        var direction = Vector3.Normalize(new(-1, -2, 3));

        Near(direction, Vector3.Transform(Vector3.UnitZ, Quaternion.LookAlong(direction)));
    }

    [Fact]
    public void A_new_motion_takes_over_from_one_of_its_kind_but_not_from_others()
    {
        using HeadlessGame game = Game.Headless();
        SceneObject coin = game.Scenes.Current.Child("Coin");
        Task first = coin.MoveTo(new(100, 0, 0), 5);
        coin.ScaleTo(3, 1).Drop();

        coin.MoveTo(new(0, 0, 7), 0.5f).Drop();
        game.Run(2);

        // Two seconds are less than the five it was given, so it was completed by the second move,
        // and without being cancelled.
        Assert.True(first.IsCompletedSuccessfully);
        Near(new(0, 0, 7), coin.Position);
        Near(new(3), coin.Scale);
    }

    [Fact]
    public void A_motion_ends_with_its_object()
    {
        using HeadlessGame game = Game.Headless();
        SceneObject coin = game.Scenes.Current.Child("Coin");
        Task flight = coin.MoveTo(Vector3.One, 5);

        coin.DestroyNow();
        game.RunFrame();

        Assert.True(flight.IsCanceled);
    }

    static void Near(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{actual} is not {expected}");
}
