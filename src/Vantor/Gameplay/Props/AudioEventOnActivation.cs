using Vantor.Audio;

namespace Vantor.Gameplay.Props;

/// <summary>Raises an audio event when its object appears, and another when it goes.</summary>
public sealed class AudioEventOnActivation : Component
{
    public string AudioEventOnEnable { get; set; } = "";

    /// <summary>In seconds. Hiding the object meanwhile doesn't call the sound off.</summary>
    public float DelayOnEnable { get; set; }

    public string AudioEventOnDisable { get; set; } = "";

    protected override void OnEnable() => Run(async token =>
    {
        if (DelayOnEnable > 0)
            await Frame.Delay(DelayOnEnable, token);
        VantorAudio.HandleAudioEvent(AudioEventOnEnable, Object);
    });

    protected override void OnDisable() => VantorAudio.HandleAudioEvent(AudioEventOnDisable, Object);
}
