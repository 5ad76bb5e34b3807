/*
 * Checks which sounds a frame starts and how loud they are for the object set as Ear. Volumes are
 * worked out when VolumeOf is asked, so moving an object takes effect without running a frame.
 */
namespace Engine.Tests;

public class SoundPlayerTests
{
    [Fact]
    public void Of_equal_sounds_in_one_frame_the_nearest_is_heard_for_that_frame()
    {
        using var game = Game.Headless();
        game.Sounds.Ear = game.Scenes.Current.Child("Hero");

        // The nearest is neither first nor last, so the order of the calls cannot decide. The
        // volume of 0.75 belongs to the coin at 5 metres; the bash has no place and stays at 1.
        foreach (float metres in (float[])[30, 5, 10])
            game.Sounds.Play(new("coin", Place: new(metres, 0, 0)));
        game.Sounds.Play("bash");
        game.RunFrame();

        Assert.Equal([("coin", 0.75f), ("bash", 1)], game.Sounds.Started.Select(sound => (sound.Name, game.Sounds.VolumeOf(sound))));
        game.RunFrame();
        Assert.Empty(game.Sounds.Started);
    }

    [Fact]
    public void A_loop_fades_as_its_object_leaves_until_the_ear_is_gone()
    {
        using var game = Game.Headless();
        (game.Sounds.Ear, game.Sounds.SoundVolume) = (game.Scenes.Current.Child("Hero"), 0.5f);
        SoundLoop fire = game.Scenes.Current.Child("Torch").Add<SoundLoop>(loop => loop.Sound = new("fire", Reach: 8));

        fire.Position = new(0, 0, 4);
        // Half of the reach of 8 halves the sound volume of 0.5.
        Assert.Equal(0.25f, game.Sounds.VolumeOf(fire.Sound));
        fire.Position = new(0, 0, 9);
        Assert.Equal(0, game.Sounds.VolumeOf(fire.Sound));
        game.Sounds.Ear.DestroyNow();
        // Without an ear distance no longer counts, so the loop is back at the full 0.5.
        Assert.Equal(0.5f, game.Sounds.VolumeOf(fire.Sound));
    }
}
