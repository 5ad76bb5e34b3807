/*
 * Drives the hall's camera through its modes and compares where it stands and looks after the game
 * has run for a while. Framing is judged by projection: window points are cast to the ground, or
 * world points to the window, so the tests hold for what the player sees and not for fixed camera
 * coordinates.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Enemies;
using Vantor.Interface.Kit;

namespace Vantor.Tests.Gameplay.Avatars;

public class CameraControllerTests : HallTest
{
    CameraController Camera => Hall.Camera;

    /// <summary>
    /// Yields the ground point seen at the window's centre and throws if the camera finds none
    /// there.
    /// </summary>
    Vector3 InTheMiddle => Camera.Camera.ToGround(Game.WindowSize / 2)!.Value;

    [Fact]
    public void It_looks_from_the_south_east_leads_the_hero_and_rests_when_he_does()
    {
        Assert.True(Camera.Position is { X: > 0, Y: > 0, Z: < 0 });
        Hero.SetPosition(new(-9, 0, -4));
        Camera.Snap();
        AssertNear(Hero.Position, InTheMiddle);

        Steer(Vector3.UnitX, seconds: 2);
        Assert.InRange(InTheMiddle.X - Hero.Position.X, 0.5f, 1.5f);
        Steer(Vector3.Zero, seconds: 0.1f);
        Vector3 stopped = Camera.Position;
        Game.Run(seconds: 1);

        // Exact equality, without tolerance: the tenth of a second after the stop must be enough
        // for the camera to come fully to rest.
        Assert.Equal(stopped, Camera.Position);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void It_closes_in_on_a_fight_and_springs_back_though_the_hero_stands(float awayFromCamera)
    {
        (Vector3 place, Vector3 sight) = (Camera.Position, Camera.Object.Forward);
        // Height is dropped from the line of sight so that the hero turns on the level; 1 turns
        // his back to the camera, -1 his face.
        Hero.Object.FaceTowards((sight with { Y = 0 }) * awayFromCamera);

        Camera.SetBattleCamSettings(new(4, 2, 3, 1.5f));
        Camera.SetTrackingMode(TrackingMode.BattleCam);
        Game.Run(seconds: 4);
        // Leaves out the hero's position because he still stands at the origin; 1.5 repeats the
        // last battle setting above.
        Vector3 ahead = Hero.Object.Forward * 1.5f;
        AssertNear(Vector3.Normalize(ahead - Camera.Position), Camera.Object.Forward, 0.001f);
        Assert.InRange(place.Y - Camera.Position.Y, 5, 6);

        Camera.ReturnToSpringyMode();
        Game.Run(seconds: 4);
        AssertNear(place, Camera.Position);
        AssertNear(sight, Camera.Object.Forward, 0.001f);
    }

    [Fact]
    public void It_keeps_whoever_fights_below_the_hero_above_the_row_of_spells()
    {
        Vector3 towardsViewer = Vector3.Normalize(-Camera.Object.Forward with { Y = 0 });
        Template look = EnemyRecord.GetDefinitionForId("bone_archer_09").GetController()!;
        // Four units nearer to the viewer puts the archer below the hero on the screen, where the
        // row of spells could cover him.
        EnemyController archer = Hall.Scene.Create(look, towardsViewer * 4).Get<EnemyController>()!;
        archer.Configure("bone_archer_09", false, _ => { }, isRequiredMonster: false);
        Hero.Object.FaceTowards(-towardsViewer);

        Camera.Fighters = [archer];
        Camera.SetTrackingMode(TrackingMode.BattleCam);
        Game.Run(seconds: 4);

        // Turns the row's height from interface units into pixels. Window Y grows downwards, so
        // the archer must end between the middle and the top of the row, give or take a pixel.
        float row = Theme.SpellRow * Canvas.PixelsPerUnitOf(Game.WindowSize);
        Assert.InRange(Camera.Camera.ToWindow(archer.FigurePosition)!.Value.Y, Game.WindowSize.Y / 2, Game.WindowSize.Y - row + 1);
        Assert.True(Camera.Camera.ToWindow(Hero.Position)!.Value.Y > Game.WindowSize.Y / 5);
    }

    [Fact]
    public void It_frames_another_object_as_it_frames_the_hero()
    {
        Camera.LookAt(Hall.Scene.Child("Gate", at: new(6, 0, 3)), 0, 0);

        Game.Run(seconds: 3);

        AssertNear(new(6, 0, 3), InTheMiddle);
    }
}
