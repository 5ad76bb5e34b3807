using Vantor.GameData.Tuning;

namespace Vantor.Interface.Widgets;

/// <summary>The two rings that show a drag as a joystick. They keep their size in pixels, as the drag itself is measured in those.</summary>
public sealed partial class VirtualJoystick : Component
{
    public Element OuterRing { get; } = Ring(fill: 0.12f);
    public Element InnerRing { get; } = Ring(fill: 0.45f);

    protected override void OnEnable() => OnUpdate();

    protected override void OnUpdate()
    {
        float diameter = 2 * Pointer.DragDistance / Canvas.PixelsPerUnitOf(Game.WindowSize);
        OuterRing.Width = OuterRing.Height = diameter * Tweakable.Instance.JoystickOuterRingDragThresholdMultiplier;
        InnerRing.Width = InnerRing.Height = diameter * Tweakable.Instance.JoystickInnerRingDragThresholdMultiplier;
    }
}
