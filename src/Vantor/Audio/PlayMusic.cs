namespace Vantor.Audio;

/// <summary>Starts the music of its scene.</summary>
public sealed class PlayMusic : Component
{
    public string MusicId { get; set; } = "";

    protected override void OnStart() => VantorAudio.Instance.PlayMusic(MusicId);
}
