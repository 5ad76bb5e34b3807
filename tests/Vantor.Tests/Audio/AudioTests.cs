using Vantor.App;
using Vantor.Audio;

namespace Vantor.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    readonly HeadlessGame _game = Game.Headless();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(2, 1f)]
    [InlineData(7.5f, 0.5f)]
    [InlineData(11.95f, null)]
    public void Steps_fade_with_their_distance_from_the_listener(float distance, float? volume)
    {
        VantorAudio.Instance.SetAudioListener(_game.Scenes.Current.Child("Hero"));

        VantorAudio.HandleAudioEvent("footstep", _game.Scenes.Current.Child("Baker", at: new(distance, 0, 0)));
        _game.RunFrame();

        Assert.Equal(volume, _game.Sounds.Started.Select(sound => (float?)_game.Sounds.VolumeOf(sound)).SingleOrDefault());
    }

    [Fact]
    public void Variants_take_turns_one_in_each_frame()
    {
        SceneObject hero = _game.Scenes.Current.Child("Hero");
        VantorAudio.Instance.SetAudioListener(hero);
        List<string> heard = [];

        for (int frame = 0; frame < 6; frame++)
        {
            VantorAudio.HandleAudioEvent("footstep", hero);
            VantorAudio.HandleAudioEvent("footstep", hero);
            _game.RunFrame();
            heard.Add(Assert.Single(_game.Sounds.Started).Name);
        }

        Assert.Equal(["footstep_1", "footstep_2", "footstep_3"], heard[..3].Order());
        Assert.Equal(heard[..3], heard[3..]);
    }

    [Fact]
    public void A_loop_dies_away_after_its_source_even_while_the_world_stands_still()
    {
        SceneObject wheel = _game.Scenes.Current.Child("Wheel");
        using IDisposable pause = Time.Pause();
        VantorAudio.HandleAudioEvent("WheelRotate", wheel);
        _game.Run(2);
        SoundLoop loop = _game.World.Find<SoundLoop>()!;
        Assert.Equal(1, _game.Sounds.VolumeOf(loop.Sound));

        wheel.Destroy();
        _game.Run(0.25f);
        Assert.InRange(loop.Sound.Volume, 0.4f, 0.6f);

        _game.Run(0.3f);
        Assert.Null(_game.World.Find<SoundLoop>());
    }

    [Fact]
    public void An_empty_name_is_silent_and_an_unknown_one_an_error()
    {
        VantorAudio.HandleAudioEvent("");
        _game.RunFrame();

        VantorAudio.HandleAudioEvent("Coin");

        Assert.Contains("unmapped Audio event [Coin]", Assert.Throws<LoggedErrorException>(_game.RunFrame).Message);
    }

    [Fact]
    public void The_players_switches_mute_each_channel_by_itself()
    {
        Settings.SetSetting(Settings.Setting.MusicEnabled, false);
        VantorAudio.Instance.PlayMusic(VantorAudio.MusicCity);
        Assert.Equal(("Music_City", 0, 1), (_game.Sounds.Music, _game.Sounds.MusicVolume, _game.Sounds.SoundVolume));

        Settings.SetSetting(Settings.Setting.MusicEnabled, true);
        Settings.SetSetting(Settings.Setting.SoundsEnabled, false);
        VantorAudio.Instance.UpdateSettings();
        Assert.Equal((1, 0), (_game.Sounds.MusicVolume, _game.Sounds.SoundVolume));
    }
}
