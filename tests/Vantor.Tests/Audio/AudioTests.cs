/*
 * Checks which sounds the game starts, how loud they are and when they end, on a headless game
 * whose time moves only when a test runs frames. Some tests send named events through VantorAudio
 * and so depend on the shipped mapping of names to clips. Others give AudioPlayer an event built
 * on the spot, to set falloff, looping or muting exactly. Both end in the game's Sounds, where the
 * results are read, and a SoundLoop in the world carries a sound that is bound to a source.
 */
using Vantor.Audio;
using Vantor.Switches;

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

        // The cast to a nullable number makes an empty list give null and not 0, so a sound that
        // was never started differs from one started at volume 0. More than one sound would throw.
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
            // The event is sent twice on purpose: only one sound may start in the frame.
            VantorAudio.HandleAudioEvent("footstep", hero);
            VantorAudio.HandleAudioEvent("footstep", hero);
            _game.RunFrame();
            heard.Add(Assert.Single(_game.Sounds.Started).Name);
        }

        // The first round is sorted because its order is left open. The second round must then
        // repeat it exactly.
        Assert.Equal(["footstep_1", "footstep_2", "footstep_3"], heard[..3].Order());
        Assert.Equal(heard[..3], heard[3..]);
    }

    [Theory]
    [InlineData("bell_toll", true)]
    [InlineData("coin", true)]
    [InlineData("sword_hit", false)]
    public void Notes_stay_in_tune_and_blows_vary(string sound, bool staysInTune)
    {
        VantorAudio.HandleAudioEvent(sound);
        _game.RunFrame();

        Assert.Equal(staysInTune, Assert.Single(_game.Sounds.Started).KeepsPitch);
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
        // About half the volume is left after 0.25 seconds, and after 0.55 the loop is gone, which
        // fits a fade of half a second.
        Assert.InRange(loop.Sound.Volume, 0.4f, 0.6f);

        _game.Run(0.3f);
        Assert.Null(_game.World.Find<SoundLoop>());
    }

    [Fact]
    public void A_tied_sound_plays_once_follows_its_source_and_dies_away_with_it()
    {
        SceneObject bell = _game.Scenes.Current.Child("Bell", at: new(2, 0, 0));
        _game.Sounds.Ear = _game.Scenes.Current.Child("Hero");
        new AudioPlayer().Play(new() { Clips = ["bell_toll"], TiedToObjectLifecycle = true, Falloff = new(2, 10) }, bell);
        SoundLoop toll = _game.World.Find<SoundLoop>()!;

        // At distance 6 with a falloff from 2 to 10 the volume is (10 - 6) / (10 - 2) = 0.5.
        bell.Position = new(6, 0, 0);
        _game.Run(0.1f);
        Assert.Equal((false, 0.5f), (toll.Repeats, toll.Sound.Volume));

        bell.Destroy();
        _game.Run(0.25f);
        // The fade starts from the 0.5 reached by distance, so half of it leaves about 0.25.
        Assert.InRange(toll.Sound.Volume, 0.2f, 0.3f);
        _game.Run(0.3f);
        Assert.True(toll.IsDestroyed);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.01f)]   // too quiet to be played
    public void The_music_drops_for_a_jingle_and_rises_evenly_until_its_end(float volume)
    {
        const float TollSeconds = 6.75f;
        // Fine steps keep the measured levels within the narrow tolerances below.
        _game.Step = 0.01f;
        var player = new AudioPlayer();
        float own = _game.Sounds.MusicLevel;

        player.Play(new() { Clips = ["bell_toll"], Volume = volume, MuteMusicDuringClip = true }, source: null);

        _game.Run(0.2f);
        Assert.Equal(0.04, _game.Sounds.MusicLevel, tolerance: 0.002);
        // Runs to 3.475 seconds, the middle between 0.2 and 6.75, where an even rise from 0.04
        // must have reached the mean of both levels.
        _game.Run((TollSeconds - 0.2f) / 2);
        Assert.Equal((0.04 + own) / 2, _game.Sounds.MusicLevel, tolerance: 0.005);
        // Ends at 6.85 seconds, just past the end of the clip, so the level must be back exactly.
        _game.Run(TollSeconds / 2);
        Assert.Equal(own, _game.Sounds.MusicLevel);
    }

    [Fact]
    public void An_event_without_files_is_silent()
    {
        var player = new AudioPlayer();
        float own = _game.Sounds.MusicLevel;

        // Without clips there is no jingle to make room for, so the music must not drop, and a
        // loop must not leave an object behind.
        player.Play(new() { MuteMusicDuringClip = true }, source: null);
        player.Play(new() { Loop = true }, source: _game.Scenes.Current);
        _game.RunFrame();

        Assert.Empty(_game.Sounds.Started);
        Assert.Null(_game.World.Find<SoundLoop>());
        Assert.Equal(own, _game.Sounds.MusicLevel);
    }

    [Fact]
    public void An_empty_name_is_silent_and_an_unknown_one_an_error()
    {
        VantorAudio.HandleAudioEvent("");
        _game.RunFrame();

        // Names are case-sensitive: "coin" is mapped, "Coin" is not. The call itself must not
        // throw, as events are handled in the next frame, and there the logged error surfaces.
        VantorAudio.HandleAudioEvent("Coin");

        Assert.Contains("unmapped Audio event [Coin]", Assert.Throws<LoggedErrorException>(_game.RunFrame).Message);
    }

    [Fact]
    public void The_players_switches_mute_each_channel_by_itself()
    {
        Settings.SetSetting(Settings.Setting.MusicEnabled, false);
        // The switch acts on the volume and not on the choice of track. The city music is selected
        // although it is muted, so it can be heard later without another PlayMusic.
        VantorAudio.Instance.PlayMusic(VantorAudio.MusicCity);
        Assert.Equal(("Music_City", 0, 1), (_game.Sounds.Music, _game.Sounds.MusicVolume, _game.Sounds.SoundVolume));

        Settings.SetSetting(Settings.Setting.MusicEnabled, true);
        Settings.SetSetting(Settings.Setting.SoundsEnabled, false);
        VantorAudio.Instance.UpdateSettings();
        Assert.Equal((1, 0), (_game.Sounds.MusicVolume, _game.Sounds.SoundVolume));
    }
}
