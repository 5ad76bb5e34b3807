/*
 * Steers the hero of a headless playthrough by clicks, keys and drags and checks where he ends up.
 * xUnit makes a new instance of the class for each test case, so each has its own run in an
 * unfurnished level and Dispose ends it. The tests give input, let frames pass and then read the
 * avatar. He starts at the origin, which is why his position doubles as the way he has walked.
 */
using Vantor.Interface.Dungeon.Hud;
using Vantor.Interface.Widgets;
using Vantor.Switches;

namespace Vantor.Tests.Gameplay.Dungeon;

public sealed class SteeringTests : IDisposable
{
    readonly Playthrough _run = new(_ => { });

    HeadlessGame Game => _run.Game;

    public void Dispose() => _run.Dispose();

    [Fact]
    public void A_click_moves_the_hero_in_the_same_frame_and_a_second_one_replaces_the_goal()
    {
        _run.ClickOn(new(4, 0, 0));
        Game.RunFrame();
        Assert.True(_run.Avatar.Position.X > 0);

        // The two goals lie on opposite sides of X = 0, so a marker with a negative X can belong
        // only to the second click.
        _run.ClickOn(new(-3, 0, 2));
        Assert.Contains(Game.World.FindAll<WaypointMarker>(), marker => marker.Position.X < 0);
        Game.Run(seconds: 3);

        Assert.InRange(_run.DistanceTo(new(-3, 0, 2)), 0, 0.05f);
    }

    [Fact]
    public void A_click_leads_to_where_the_button_went_down_although_the_camera_moves_on()
    {
        Vector3 meant = new(2, 0, 6);
        _run.ClickOn(new(6, 0, 0));
        Game.Run(seconds: 0.4f);

        // The window point is worked out for the camera of this moment. The hero walks on while
        // the button is down, so at the release the same point lies over other ground.
        Game.Pointer.MoveTo(Game.Camera!.ToWindow(meant)!.Value);
        Game.Pointer.Press(isSure: true);
        Game.Run(seconds: 0.2f);
        Game.Pointer.Release();
        Game.Run(seconds: 3);

        Assert.InRange(_run.DistanceTo(meant), 0, 0.05f);
    }

    [Theory]
    [InlineData(0, -1, Key.W)]
    [InlineData(-1, 0, Key.Left)]
    [InlineData(1, 1, Key.S, Key.D)]
    public void Keys_walk_along_the_window_at_full_speed_and_stop_when_released(float right, float down, params Key[] keys)
    {
        Camera camera = Game.Camera!;
        // One pixel's step from the hero's place in the window, cast back to the ground, gives the
        // direction the keys should mean. Window Y grows downwards, hence -1 for W.
        Vector3 seen = camera.ToGround(camera.ToWindow(Vector3.Zero)!.Value + new Vector2(right, down))!.Value;

        _run.Hold(seconds: 1, keys);
        Vector3 reached = _run.Avatar.Position;
        Game.Run(seconds: 0.5f);

        Assert.InRange(Vector3.Dot(Vector3.Normalize(seen), Vector3.Normalize(reached)), 0.99f, 1.001f);
        // S and D together must cover the same 7 to 7.5 units as one key; adding up both
        // directions would give about 1.4 times as much.
        Assert.InRange(reached.Length(), 7, 7.5f);
        Assert.InRange(_run.DistanceTo(reached), 0, 0.01f);
    }

    [Fact]
    public void A_key_replaces_a_walk_for_good()
    {
        _run.ClickOn(new(6, 0, 0));
        _run.Hold(seconds: 0.2f, Key.A);
        Game.Run(seconds: 2);

        Assert.True(_run.Avatar.Position.X < 0);
    }

    [Fact]
    public void A_drag_steers_from_where_it_began_and_its_release_is_no_click()
    {
        Vector2 grip = new(500, 700);
        // The camera's own right in world space, so that a dot product measures the way along the
        // window.
        Vector3 right = Vector3.Transform(Vector3.UnitX, Game.Camera!.Object.Rotation);

        Drag(grip, grip + new Vector2(20, 0), grip + new Vector2(400, 0));
        Game.Run(seconds: 0.6f);
        float far = Vector3.Dot(_run.Avatar.Position, right);

        // The centre has followed the pointer, so a short way back already turns the hero round.
        Game.Pointer.MoveTo(grip + new Vector2(200, 0));
        Game.Run(seconds: 0.4f);
        Game.Pointer.Release();
        Game.Run(seconds: 1);

        Assert.InRange(far, 3.5f, 5);
        Assert.InRange(Vector3.Dot(_run.Avatar.Position, right), -2, far - 2);
        // The cross product with a unit vector is the distance from the line through the start, so
        // this catches any drift sideways.
        Assert.InRange(Vector3.Cross(_run.Avatar.Position, right).Length(), 0, 0.1f);
        Assert.False(_run.Avatar.IsMoving);
    }

    [Fact]
    public void The_rings_follow_a_drag_and_go_with_it()
    {
        Settings.SetSetting(Settings.Setting.VisualJoystickEnabled, true);
        VirtualJoystick rings = _run.Hud.VirtualJoystick;

        Drag(new(500, 700), new(520, 700), new(900, 700));
        Game.RunFrame();
        Assert.InRange(Vector2.Distance(new(900, 700), rings.InnerRing.BoxOnScreen.Middle), 0, 1);
        // The outer ring trails the pointer by 80 pixels: 900 - 80 = 820.
        Assert.InRange(Vector2.Distance(new(820, 700), rings.OuterRing.BoxOnScreen.Middle), 0, 1);
        Game.Pointer.Release();
        Game.RunFrame();

        Assert.False(rings.IsActive);
    }

    [Fact]
    public void A_window_that_loses_the_focus_lets_go_of_the_joystick()
    {
        Drag(new(500, 700), new(520, 700), new(600, 700));
        Game.Run(seconds: 0.3f);

        // The button stays down throughout, so only the lost focus can end the drag, and its
        // return must not revive it.
        Game.HasFocus = false;
        Game.RunFrame();
        Game.HasFocus = true;
        Game.Run(seconds: 1);

        Assert.False(_run.Avatar.IsMoving);
    }

    [Theory]
    [InlineData(Key.M)]
    [InlineData(Key.Escape)]
    public void Keys_do_not_walk_below_a_popup(Key opener)
    {
        Game.Strike(opener);
        Game.Run(seconds: 0.5f);

        _run.Hold(seconds: 1, Key.W);

        Assert.Equal(Vector3.Zero, _run.Avatar.Position);
    }

    /// <summary>
    /// Runs a frame after each point so that the game sees them one by one. The button is still
    /// down afterwards; the caller releases it.
    /// </summary>
    void Drag(Vector2 grip, params Vector2[] way)
    {
        Game.Pointer.MoveTo(grip);
        Game.Pointer.Press(isSure: true);
        foreach (Vector2 point in way)
        {
            Game.Pointer.MoveTo(point);
            Game.RunFrame();
        }
    }
}
