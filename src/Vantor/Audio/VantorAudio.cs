namespace Vantor.Audio;

// PENDING(data)
public sealed class VantorAudio : Component
{
    public static void HandleAudioEvent(string? eventName, SceneObject? sourceObject = null)
    {
        if (!string.IsNullOrEmpty(eventName))
            Game.Current.Sounds.Play(new(eventName, sourceObject?.Position));
    }
}
