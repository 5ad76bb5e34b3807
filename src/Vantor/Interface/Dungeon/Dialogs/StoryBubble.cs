/*
 * Floats a mark with an optional line of words in the scene and tells whether a point hits either.
 * Template builds the column of words and mark on a canvas that takes no input itself, so hits are
 * found through Raycast. Configure sets the text, SetBubbleStyle the look and SetBubbleActive the
 * words, while OnUpdate moves and fades the mark.
 */
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Dungeon.Dialogs;

/// <summary>The mark above somebody who has something to say. It hops when there is news, and shows his first words when the hero is near.</summary>
public sealed class StoryBubble : Component
{
    const float IdleSize = 64, HighlightedSize = 92, HopHeight = 10, HopsPerSecond = 0.8f;

    readonly Label _label = new() { Style = Style.Strong.At(32).In(Theme.Brown), TextAlign = Align.Centre, Anchor = Anchor.Centre };
    readonly Board _words = new("parchment") { MaxWidth = 480, Padding = new(30, 18), TakesPointer = false, IsActive = false };
    readonly Panel _place = new();
    readonly Board _halo = new("glow") { Anchor = Anchor.Fill, Margin = -30, TakesPointer = false };
    readonly Picture _icon = new() { Anchor = Anchor.Fill, TakesPointer = false };
    readonly Panel _mark = new() { Anchor = Anchor.Centre, Width = IdleSize, Height = IdleSize };
    Canvas _canvas = null!;
    bool _isHighlighted;

    public static readonly Template<StoryBubble> Template = new("Bubble", bubble =>
    {
        bubble._words.Children.Add(bubble._label);
        bubble._place.Children.Add(bubble._words);
        bubble._place.Add<StepAside>();
        bubble._mark.Children.Add(bubble._halo);
        bubble._mark.Children.Add(bubble._icon);
        var column = new Column { Spacing = Theme.Near, Children = { bubble._place, bubble._mark } };
        bubble._canvas = column.Add<Canvas>(canvas => canvas.TakesInput = false);
        column.Add<CameraFacingCanvas>();
        bubble.Object.Children.Add(column);
    });

    /// <summary>
    /// Hides the words, so SetBubbleActive has to be called again to show the new text.
    /// </summary>
    public void Configure(string text) => (_label.Text, _words.IsActive) = (text, false);

    /// <summary>Shows or hides the words; the mark stays.</summary>
    public void SetBubbleActive(bool active)
    {
        _words.IsActive = active && _label.Text != "";
        if (_words.IsActive)
            _words.PopIn().Drop();
    }

    public void SetBubbleStyle(UITweakable.InteractionStyle style, bool showHighlighted)
    {
        _isHighlighted = showHighlighted;
        _icon.Image = style.Icon;
        _halo.Colour = style.BubbleColor.WithAlpha(showHighlighted ? 1 : 0.45f);
        _mark.Width = _mark.Height = showHighlighted ? HighlightedSize : IdleSize;
        // OnUpdate leaves the position alone without a highlight, so a mark caught in mid-hop
        // would otherwise stay up there.
        _mark.LocalPosition = Vector3.Zero;
    }

    /// <summary>Whether a pixel of the window lies on the mark or the words, which may have stepped aside.</summary>
    public bool Raycast(Vector2 screenPoint)
    {
        // The boxes are measured in canvas units, the point in pixels.
        Vector2 point = screenPoint / Canvas.PixelsPerUnitOf(Game.WindowSize);
        return _canvas.IsShown && (_mark.BoxOnScreen.Contains(point) || (_words.IsActive && _words.BoxOnScreen.Contains(point)));
    }

    protected override void OnUpdate()
    {
        // The absolute value makes two hops of each sine period: at 0.8 periods a second one hop
        // lasts 0.625 s, and it rises 10 units at most.
        if (_isHighlighted)
            _mark.LocalPosition = new(0, -HopHeight * MathF.Abs(MathF.Sin(MathF.Tau * HopsPerSecond * (float)Time.Elapsed)), 0);
        // False when there is no hero or no box of his body; boxes that merely touch have an
        // overlap of zero size and don't count.
        bool hidesListener = _words.IsActive
            && PlayerController.Walking?.BodyOnScreen?.Overlap(_mark.BoxOnScreen).Size is { X: > 0, Y: > 0 };
        _mark.Opacity = hidesListener ? 0.3f : 1;
    }
}
