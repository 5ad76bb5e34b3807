/*
 * Checks how a camera turns points of the world into window pixels and pixels back into points on
 * the ground. Each test places a camera on an object of the current scene. The window is 1600 by
 * 800, so its middle is (800, 400).
 */
namespace Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless(new() { WindowSize = new(1600, 800) });

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(null)]
    [InlineData(20f)]
    public void The_pixel_of_a_point_on_the_ground_leads_back_to_it(float? flatHeight)
    {
        Camera camera = Create(at: new(8, 14, -10), along: new(-8, -14, 10));
        camera.FlatHeight = flatHeight;
        Vector3 point = new(3, 0, 2);

        Assert.Equal(0, Vector3.Distance(point, camera.ToGround(camera.ToWindow(point)!.Value)!.Value), 0.001f);
    }

    [Fact]
    public void East_is_right_up_is_up_and_far_things_are_small()
    {
        Camera camera = Create(at: default, along: Vector3.UnitZ);
        camera.FieldOfView = 90;

        // At a depth of 10 and 90 degrees, half the height, 400 pixels, spans 10 metres: 40 pixels
        // each. That gives 800 + 5 * 40 and 400 - 2.5 * 40, as Y counts downwards.
        Assert.Equal(0, Vector2.Distance(new(1000, 300), camera.ToWindow(new(5, 2.5f, 10))!.Value), 0.01f);
        Assert.Equal(20, camera.PixelsPerMetre(new(0, 0, 20)), 0.001f);
    }

    [Fact]
    public void What_is_behind_it_has_no_pixel_and_the_sky_has_no_ground()
    {
        Camera camera = Create(at: new(0, 2, 0), along: Vector3.UnitZ);

        Assert.Null(camera.ToWindow(new(0, 2, -1)));
        Assert.Null(camera.ToGround(new(800, 100)));
        // The middle pixel of a level camera looks along the horizon, parallel to the ground.
        Assert.Null(camera.ToGround(new(800, 400)));
    }

    Camera Create(Vector3 at, Vector3 along)
    {
        SceneObject tripod = _game.Scenes.Current.Child("Tripod", at);
        tripod.Rotation = Quaternion.LookAlong(along);
        return tripod.Add<Camera>();
    }
}
