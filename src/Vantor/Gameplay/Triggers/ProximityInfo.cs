/*
 * Shows a text on a plate in the world and animates it between folded (0) and unfolded (1). A
 * ProximityTrigger on the same object normally calls OnEnter and OnExit, but an owner may call
 * them itself, as Townsperson does after SetText.
 */
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Triggers;

/// <summary>A note in the world that unfolds when the hero comes near, and folds back from wherever it is when he goes.</summary>
public sealed class ProximityInfo : Component, IProximityTriggeredComponent
{
    const float UnfoldSeconds = 0.3f;

    readonly Label _label = new() { Style = Style.Strong.At(34), TextAlign = Align.Centre, Anchor = Anchor.Centre };
    readonly Board _plate = new("tooltip") { MaxWidth = 560, Padding = new(28, 16), TakesPointer = false };
    readonly Panel _place = new() { IsActive = false };
    float _unfolded;

    public static readonly Template<ProximityInfo> Template = new("Note", note =>
    {
        note._plate.Children.Add(note._label);
        note._place.Children.Add(note._plate);
        note._place.Add<Canvas>(canvas => (canvas.IsInWorld, canvas.TakesInput, canvas.Headroom) = (true, false, Theme.TopRow));
        note._place.Add<StepAside>();
        note.Object.Children.Add(note._place);
        note.Object.Add<ProximityTrigger>();
    });

    public float ProximityTriggerRadius { get; set; } = 7;

    public void SetText(string text) => _label.Text = text;

    /// <summary>
    /// A note without text stays folded, so set the text before calling this.
    /// </summary>
    public void OnEnter() => FoldTo(_label.Text == "" ? 0 : 1);

    public void OnExit() => FoldTo(0);

    void FoldTo(float goal)
    {
        // Starting from the present state avoids a jump when the hero turns round halfway. The
        // time shrinks with the distance: folding from 0.4 takes 0.3 * 0.4 = 0.12 seconds.
        float from = _unfolded;
        Object.Animate(new(UnfoldSeconds * MathF.Abs(goal - from), Ease.Linear), t =>
        {
            _unfolded = float.Lerp(from, goal, t);
            (_place.IsActive, _plate.Opacity, _plate.Scale) = (_unfolded > 0, _unfolded, new(1, Ease.OutBack(_unfolded), 1));
        }).Drop(this);
    }
}
