using CorvaneCore.Logging;
using Vantor.Switches;

namespace Vantor.Audio;

/// <summary>The way to all sound and music: the game raises events by name and never touches a sound itself.</summary>
public sealed class VantorAudio
{
    public const string EventUIButtonClick = "UIButtonClick";
    public const string EventItemSelected = "ItemSelected";
    public const string EventItemTypeSelected = "ItemTypeSelected";
    public const string EventMapOpened = "MapOpen";
    public const string EventMapClosed = "MapClose";
    public const string EventQuestGoalOpened = "QuestGoalOpen";
    public const string EventQuestGoalClosed = "QuestGoalClose";
    public const string EventBackpackOpened = "BackpackOpen";
    public const string EventBackpackClosed = "BackpackClose";

    public const string MusicCity = "Music_City";
    public const string MusicForest = "Music_Forest";
    public const string MusicDungeon = "Music_Dungeon";
    public const string MusicDungeonBoss = "Music_Dungeon_Boss";
    public const string MusicIntro = "Music_Intro";
    public const string MusicAvatarSelection = "Music_AvatarSelection";

    static readonly ILogger Logger = LogManager.GetLogger<VantorAudio>();

    readonly SoundPlayer _sounds = Game.Current.Sounds;
    readonly AudioPlayer _player = new();

    public VantorAudio() => UpdateSettings();

    public static VantorAudio Instance => Game.Current.State<VantorAudio>();

    /// <summary>An empty name is silent, so that a figure or prop may leave some of its sounds out.</summary>
    public static void HandleAudioEvent(string? eventName, SceneObject? sourceObject = null)
    {
        if (!string.IsNullOrEmpty(eventName))
            Instance.AudioEvent(eventName, sourceObject);
    }

    /// <summary>A sound that loops goes on until its source is destroyed.</summary>
    public void AudioEvent(string eventName, SceneObject? sourceObject = null)
    {
        if (AudioEventMapping.TryGet(eventName, out AudioClipWithProperties? clip))
            _player.Play(clip, sourceObject);
        else
            Logger.LogError($"Tried to trigger unmapped Audio event [{eventName}]");
    }

    /// <summary>The piece that already plays is not started anew.</summary>
    public void PlayMusic(string musicName) =>
        _sounds.Music = musicName is MusicCity or MusicForest or MusicDungeon or MusicDungeonBoss or MusicIntro or MusicAvatarSelection
            ? musicName
            : throw new NotImplementedException($"No music defined for key {musicName}");

    /// <summary>From where distances are measured: the hero, as a rule.</summary>
    public void SetAudioListener(SceneObject? listener) => _sounds.Ear = listener;

    /// <summary>Mutes what the player has switched off.</summary>
    public void UpdateSettings()
    {
        _sounds.MusicVolume = Settings.GetSetting(Settings.Setting.MusicEnabled) ? 1 : 0;
        _sounds.SoundVolume = Settings.GetSetting(Settings.Setting.SoundsEnabled) ? 1 : 0;
    }
}
