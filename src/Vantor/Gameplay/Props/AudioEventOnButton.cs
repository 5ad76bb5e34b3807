using Vantor.Audio;

namespace Vantor.Gameplay.Props;

/// <summary>Raises an audio event with each click on the button that it is on.</summary>
public sealed class AudioEventOnButton : Component
{
    public string EventName { get; set; } = "UIButtonClick";

    protected override void OnCreate() => ((Button)Object).Clicked += _ => VantorAudio.HandleAudioEvent(EventName, null);
}
