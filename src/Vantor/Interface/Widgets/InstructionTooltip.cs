using Vantor.GameData;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

/// <summary>
/// A speech bubble that points at an element, follows it and stays on the screen.
/// It is a child of that element, on a canvas of its own: it hides and dies with it, and is never cut off by it.
/// </summary>
public sealed partial class InstructionTooltip : Component
{
    const float ScreenMargin = 10;

    Element _target = null!;
    TooltipDirection _direction;
    Action<bool>? _onVisibilityChanged;
    Action<InstructionTooltip>? _onDestroy;
    bool _targetWasActive, _isLeaving;

    /// <summary>Where the arrow points: the bubble of <see cref="Up"/> hangs below its target.</summary>
    public enum TooltipDirection { Up, Down }

    public bool IsVisible => !_isLeaving && _visualContainer.IsActiveInWorld;

    /// <summary>Lies just in front of its target's canvas and of the HUD, so that a dialog covers both. A click on it is one on the target.</summary>
    public static InstructionTooltip CreateTutorialTooltip(
        Element target, string textId, TooltipDirection direction, Action<bool>? onVisibilityChanged = null,
        Action<InstructionTooltip>? onDestroy = null, bool enableTextWrapping = true)
    {
        Template<InstructionTooltip> template = Pick(direction, TutorialUp, TutorialDown);
        string text = TextEntryRecord.GetTextForId(textId);
        InstructionTooltip hint = CreateTooltip(template, target, text, enableTextWrapping, alwaysOnTop: false, onVisibilityChanged, onDestroy);
        hint._canvas.StandsFor = target;
        return hint;
    }

    /// <summary>Lies in front of everything. Hide and show it again with <see cref="SetVisible"/>.</summary>
    public static InstructionTooltip CreateBasicTooltip(
        Element target, string text, TooltipDirection direction, Action<bool>? onVisibilityChanged = null,
        Action<InstructionTooltip>? onDestroy = null, bool enableTextWrapping = true)
    {
        Template<InstructionTooltip> template = Pick(direction, BasicUp, BasicDown);
        return CreateTooltip(template, target, text, enableTextWrapping, alwaysOnTop: true, onVisibilityChanged, onDestroy);
    }

    public void SetVisible(bool isVisible)
    {
        if (_isLeaving != isVisible)
            return;
        _isLeaving = !isVisible;
        _visualContainer.SetShown(isVisible);
    }

    /// <summary>Fades out and is then destroyed.</summary>
    public void Dismiss()
    {
        SetVisible(false);
        DestroyWhenGone().Drop(this);

        async Task DestroyWhenGone()
        {
            await Frame.Until(() => !_visualContainer.IsActive, Token);
            Object.Destroy();
        }
    }

    public bool CanBeVisible() => _target.IsActiveInWorld;

    /// <summary>Puts the tip of the arrow on the target's edge, and the bubble as near to it as the screen allows.</summary>
    public void UpdatePosition()
    {
        _canvas.IsVisible = _target.Canvas?.IsVisible ?? false;
        _canvas.TakesInput = _canvas.StandsFor is not null && IsVisible && !LetsPointerThrough(_target);
        if (!IsVisible)
            return;
        _target.LayOutNow();
        _visualContainer.LayOutNow();

        bool isAbove = _direction is TooltipDirection.Down;
        Vector2 size = _visualContainer.Size, tip = _target.BoxOnScreen.At(new(0.5f, isAbove ? 0 : 1));
        Vector2 wanted = tip - new Vector2(size.X / 2, isAbove ? size.Y : 0);
        _visualContainer.Shift = Vector2.Max(new(ScreenMargin), Vector2.Min(wanted, _canvas.Root.Size - size - new Vector2(ScreenMargin)));

        float reach = MathF.Max(0, (size.X / 2) - ArrowWidth);
        _arrow.Shift = new(Math.Clamp(wanted.X - _visualContainer.Shift.X, -reach, reach), 0);
    }

    protected override void OnEnable() => TellVisibility();

    protected override void OnStart() => UpdatePosition();

    protected override void OnLateUpdate() => UpdatePosition();

    protected override void OnDisable() => TellVisibility();

    protected override void OnDestroy() => _onDestroy?.Invoke(this);

    static bool LetsPointerThrough(Element? element) => element is not null && (element.IgnoresPointer || LetsPointerThrough(element.Holder));

    static T Pick<T>(TooltipDirection direction, T up, T down) => direction switch
    {
        TooltipDirection.Up => up,
        TooltipDirection.Down => down,
        _ => throw new NotImplementedException($"Tooltip Direction not implemented! {direction}"),
    };

    static InstructionTooltip CreateTooltip(
        Template<InstructionTooltip> template, Element target, string text, bool wraps, bool alwaysOnTop,
        Action<bool>? onVisibilityChanged, Action<InstructionTooltip>? onDestroy) => target.Create(template, configure: tooltip =>
        {
            (tooltip._target, tooltip._targetWasActive) = (target, target.IsActiveInWorld);
            (tooltip._onVisibilityChanged, tooltip._onDestroy) = (onVisibilityChanged, onDestroy);
            (tooltip.Label.Text, tooltip.Label.Wraps) = (text, wraps);
            tooltip._canvas.Order = alwaysOnTop ? CanvasOrder.Tooltips : Math.Max(target.Canvas?.Order ?? 0, CanvasOrder.Hud) + 1;
        });

    void TellVisibility()
    {
        if (CanBeVisible() == _targetWasActive)
            return;
        _targetWasActive = !_targetWasActive;
        _onVisibilityChanged?.Invoke(_targetWasActive);
    }
}
