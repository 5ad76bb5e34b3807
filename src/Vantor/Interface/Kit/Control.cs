using Vantor.Audio;

namespace Vantor.Interface.Kit;

/// <summary>A button of the kit. It shows what the pointer does to it and is heard when it is touched, pressed or refuses.</summary>
public abstract class Control : Button
{
    const float PressDepth = 4;

    Look? _painted;

    protected Control() => Add<Watcher>();

    /// <summary>Played when it is pressed; null for a screen that plays its own.</summary>
    public string? Sound { get; set; } = "UIButtonClick";

    public bool IsSelected { get; set; }

    /// <summary>Shows this look whatever happens to it, such as the normal one on a card that is only there to be read.</summary>
    public Look? FixedLook { get; set; }

    public Look Look => FixedLook ?? this switch
    {
        { IsSelected: true } => Look.Selected,
        { CanInteract: false } => Look.Disabled,
        { IsHeld: true } => Look.Pressed,
        { IsHovered: true } => Look.Hover,
        _ => Look.Normal,
    };

    /// <summary>What shakes when it refuses a press.</summary>
    protected virtual Element? Shaken => null;

    /// <summary>The image of a family of panels for a look.</summary>
    protected static string PanelOf(string family, Look look) => $"panels/{family}_{look}".ToLowerInvariant();

    /// <summary>How far the things on a raised button go down with it.</summary>
    protected static Vector2 SinkOf(Look look) => new(0, look is Look.Pressed ? PressDepth : 0);

    protected abstract void Paint(Look look);

    /// <summary>To be called when something else than its look changes what <see cref="Paint"/> does.</summary>
    protected void Repaint() => _painted = null;

    protected override void OnPressed() => VantorAudio.HandleAudioEvent(Sound);

    void Watch()
    {
        Look look = Look;
        if (look is Look.Disabled && Game.Pointer.WasPressed && Game.Pointer.Over == this)
        {
            VantorAudio.HandleAudioEvent("denied");
            Shaken?.PlayMotion("Shudder").Drop();
        }
        if (look == _painted)
            return;
        if ((_painted, look) is (Look.Normal, Look.Hover))
            VantorAudio.HandleAudioEvent("hover");
        _painted = look;
        Paint(look);
    }

    sealed class Watcher : Component
    {
        protected override void OnStart() => OnLateUpdate();

        protected override void OnLateUpdate() => ((Control)Object).Watch();
    }
}
