/*
 * Plays the map of a running level: opening and closing it, choosing a waypoint to teleport to,
 * dragging, zooming and the painting of the ground. Each test gets its own playthrough with one
 * waking and one sleeping waypoint on either side of the hero's start. Most tests open the map
 * through the playthrough, turn places of the world into pixels with OnMap, click or drag there,
 * and then read the chart or the hero's position.
 */
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Sight;
using Vantor.Interface.Dungeon.Map;
using Vantor.Interface.Kit;
using Vantor.Tests.Gameplay.Dungeon;

namespace Vantor.Tests.Interface.Dungeon.Map;

public sealed class MapUITests : IDisposable
{
    static readonly Vector3 Awake = new(6, 0, 0), Asleep = new(-6, 0, 0);

    readonly Playthrough _run = new(level =>
    {
        // Only this waypoint is set up as active. The other is placed without any setup and stays
        // asleep.
        level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), Awake, 1, waypoint => waypoint.Setup(active: true));
        level.Place(TeleportWaypointEncounter.TemplateFor("waypoint"), Asleep, 1);
    });

    HeadlessGame Game => _run.Game;
    MapChart Chart => _run.Hud.Map.Chart;

    public void Dispose() => _run.Dispose();

    [Fact]
    public void At_the_top_of_the_chart_the_heros_pin_keeps_clear_of_the_title()
    {
        _run.OpenMap();
        MapPin pin = Chart.Find<MapPin>()!;

        // Works out the drag that brings the pin 70 below the chart's upper edge. Shifts count
        // from the chart's middle, so in a chart 800 high the goal is y = -330, and a pin in the
        // middle is dragged by (0, -330).
        MapView dragged = Chart.View.Dragged(new Vector2(0, 70 - (Chart.Size.Y / 2)) - pin.Shift);
        _run.Avatar.VisibilityController.RenderMap(dragged.Centre.Raised(), dragged.Zoom);
        Game.Run(seconds: 1);

        float lowerEdgeOfTitle = _run.Hud.Map.Object.Find<Banner>()!.BoxOnScreen.At(Vector2.One).Y;
        // The middle of the pin's face must lie lower than the title by more than the face's own
        // height, since y grows downwards.
        Assert.True(pin.Face.BoxOnScreen.At(new(0.5f)).Y > lowerEdgeOfTitle + pin.Face.Size.Y);
    }

    [Fact]
    public void Open_ends_lie_where_the_ground_goes_on_out_of_sight()
    {
        // Needs a level of its own, a room with a gap in its far side, and so doesn't use the
        // shared playthrough.
        using var run = new Playthrough(level =>
        {
            level.AddRoom(0, 3, 0, 12);
            level.Stand("Gap", new(0, 0, 12.5f), turn: 0);
        });
        run.WalkTo(new(0, 0, 9));
        run.Game.Run(seconds: 0.5f);

        List<Vector3> ends = run.Avatar.VisibilityController.FindOpenEnds();

        Assert.Contains(ends, end => end.Z > 12.5f);
        // Each open end has to be worth walking to: more than 5 away from the hero and within 0.5
        // of real ground, not inside a wall.
        Assert.All(ends, end => Assert.True(run.DistanceTo(end) > 5 && run.The<Ground>().Mesh.FindNearest(end, within: 0.5f) != null));
    }

    [Fact]
    public void Only_a_waypoint_that_is_awake_can_be_chosen_and_a_click_beside_it_takes_the_choice_back()
    {
        _run.OpenMap();
        // A click 15 pixels beside the waypoint still chooses it, and the destination is the
        // waypoint's exact place, not the clicked one.
        Game.ClickAt(_run.OnMap(Awake) + new Vector2(15, 0));
        Assert.Equal(Awake, Chart.Destination);

        Game.ClickAt(_run.OnMap(Asleep));
        // With the choice taken back Enter has nothing to confirm, so the map has to stay open.
        Game.Strike(Key.Enter);
        Game.Run(seconds: 1);
        Assert.True(_run.Shows<MapUI>() && Chart.Destination == null);

        Game.ClickAt(_run.OnMap(Awake));
        Game.Run(seconds: 0.3f);
        Game.Click("Teleport");
        Game.RunUntil(() => _run.DistanceTo(Awake) < 0.1f, atMost: 1);
        _run.AssertFree();
    }

    [Theory]
    [InlineData(Key.M)]
    [InlineData(Key.Escape)]
    [InlineData(null)]
    public void Closing_teleports_nobody_and_the_next_opening_starts_afresh(Key? key)
    {
        _run.OpenMap();
        float zoom = Chart.View.Zoom;
        Game.ClickAt(_run.OnMap(Awake));
        Game.Pointer.Wheel(1);
        Assert.True(Chart.View.Zoom > zoom);

        // The case without a key closes the map by a click beside it.
        if (key is { } closing)
            Game.Strike(closing);
        else
            Game.ClickAt(new(5, 400));
        Game.Run(seconds: 1);
        Assert.False(_run.Shows<MapUI>());
        // A waypoint was chosen before closing, yet the hero must still stand at the start.
        Assert.True(_run.DistanceTo(default) < 0.1f);

        _run.OpenMap();
        // Neither the zoom by the wheel nor the chosen waypoint may outlast the closing.
        Assert.Equal((zoom, null, 2), (Chart.View.Zoom, Chart.Destination, _run.Stats.MapOpenedCount));
    }

    [Fact]
    public void It_opens_at_the_smallest_zoom_on_the_middle_of_what_was_visited()
    {
        // Leaves the start, so that the middle of the visited area no longer falls together with
        // it.
        _run.WalkTo(new(-10, 0, -10));
        Game.Run(seconds: 1);

        _run.OpenMap();

        WorldMap map = _run.Avatar.VisibilityController.Map;
        Assert.Equal((map.Visited.Centre, map.MinZoomLevel), (Chart.View.Centre, Chart.View.Zoom));
    }

    [Fact]
    public void The_level_follows_a_drag_which_chooses_nothing()
    {
        _run.OpenMap();
        Vector2 grip = _run.OnMap(Awake), way = new(-90, 50);

        Game.Pointer.MoveTo(grip);
        Game.Pointer.Press(isSure: true);
        Game.Pointer.MoveTo(grip + way);
        Game.Pointer.Release();
        Game.RunFrame();

        // The waypoint was gripped at its middle, so after the drag its icon must lie under the
        // pointer, to within half a pixel.
        Assert.True(Vector2.Distance(grip + way, Assert.Single(Chart.FindAll<MapIconContainer>()).MiddleInWindow) < 0.5f);
        // The drag began and ended on a waypoint, so a release taken for a click would have chosen
        // it.
        Assert.Null(Chart.Destination);
    }

    [Fact]
    public void The_mouse_alone_opens_and_closes_it_and_meanwhile_the_hud_makes_way()
    {
        Canvas hud = _run.Hud.ActionButton.Canvas!;

        foreach (bool isOpen in (bool[])[true, false])
        {
            // The same button opens the map in the first round and closes it in the second, so it
            // must stay within reach while the rest of the HUD is hidden.
            Game.Click(_run.Hud.MapButton);
            Game.Run(seconds: 1);
            Assert.Equal((isOpen, !isOpen), (_run.Shows<MapUI>(), hud.IsVisible));
        }
    }

    [Fact]
    public void The_ground_is_painted_anew_only_when_an_obstacle_has_changed()
    {
        // Opens and closes the map once and hands back the layer then in use. Comparing layers by
        // reference tells whether the ground was painted again.
        MapLayer GroundAtOpening()
        {
            _run.OpenMap();
            Game.Strike(Key.Escape);
            Game.Run(seconds: 1);
            return _run.Avatar.VisibilityController.GroundLayer;
        }

        MapLayer first = GroundAtOpening();
        Assert.Same(first, GroundAtOpening());

        _run.Hud.Map.InvalidateMap();

        MapLayer second = GroundAtOpening();
        Assert.Same(second, GroundAtOpening());

        Game.Scenes.Current.AddProp("crate", at: new(0, 0, 5));
        // Nothing tells the map about the crate, so it must notice by itself. The old layer is
        // still at hand for comparing the crate's spot, which works because the change brings a
        // new layer and leaves the old one as it was.
        Assert.NotEqual(first.At(new(0, 0, 5)), GroundAtOpening().At(new(0, 0, 5)));
    }

    [Fact]
    public void Its_button_calls_for_attention_after_a_delay_and_comes_to_rest()
    {
        Element button = _run.Hud.MapButton;
        bool IsAtRest() => (button.Scale, button.Shift, button.Turn) == (Vector3.One, Vector2.Zero, 0);

        _run.Hud.PlayMapButtonAnimation(delay: 1);
        Game.Run(seconds: 0.9f);
        Assert.True(IsAtRest());
        // The delay is 1 second, so the button must begin to move between 0.9 and 1.4 seconds, and
        // it must later return to exactly its neutral state.
        Game.RunUntil(() => !IsAtRest(), atMost: 0.5f);
        Game.RunUntil(IsAtRest, atMost: 5);
    }

    [Fact]
    public void A_cancelled_map_hides_and_puts_its_button_back()
    {
        using var opening = new CancellationTokenSource();
        // Opens the map directly, since the test needs a token of its own to cancel with.
        Task<Vector3?> open = _run.Hud.Map.OpenAsync(_run.Avatar.VisibilityController, default, _run.Hud.MapButton, opening.Token);
        // Short enough to cancel while the map is still opening.
        Game.Run(seconds: 0.1f);

        opening.Cancel();
        Game.RunUntil(() => open.IsCanceled, atMost: 1);

        // While the map is open its button leaves its usual canvas order, so a cancelled opening
        // has to put it back.
        Assert.Equal(CanvasOrder.Hud, _run.Hud.MapButton.Canvas!.Order);
        Assert.True(_run.Hud.ActionButton.Canvas!.IsVisible);
        _run.AssertFree();
    }
}
