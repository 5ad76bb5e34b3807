/*
 * Fades a board in or out by the player's progress and any open popup; the template hangs that
 * same board, a field of the component, on the canvas.
 */
using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Town;

/// <summary>Tells a newcomer how to walk, until he has taken his first quest.</summary>
public sealed class FirstStepsHint : Component
{
    const float FadeSeconds = 0.25f;

    public static readonly Template<FirstStepsHint, Panel> Template = new("First steps", (hint, root) =>
    {
        root.OnCanvas(CanvasOrder.Signs).IgnoresPointer = true;
        string words = TextEntryRecord.GetTextForId("TutorialFirstSteps");
        root.Put(hint._note).Children.Add(new IconLabel("quest", words, 48, Style.Strong.At(24).In(Theme.Brown)));
    });

    readonly Board _note = new("parchment") { Opacity = 0, Padding = new(Theme.Far, 18), Anchor = Anchor.Bottom, Margin = 190 };

    protected override void OnLateUpdate()
    {
        // Null character data fails the pattern too, so the hint hides.
        bool isShown = PlayerState.CharacterData is { DungeonsCompleted: 0, ActiveQuests.Count: 0 } && Game.World.Find<Popup>() is null;
        // A reversal starts from the present opacity: at 0.4, fading out takes 0.1 seconds.
        _note.Opacity = Math.Clamp(_note.Opacity + ((isShown ? Time.Delta : -Time.Delta) / FadeSeconds), 0, 1);
        _note.IsActive = _note.Opacity > 0;
    }
}
