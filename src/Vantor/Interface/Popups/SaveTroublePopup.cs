/*
 * Shows a text about the save in a small window with a fixed title and one button. The template
 * builds the window around the popup's label and button, and the task of OpenAsync waits for the
 * click or for cancellation.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>Bad news about the save. It stays until the player has said that he has read it.</summary>
public sealed class SaveTroublePopup : Popup
{
    public static readonly Template<SaveTroublePopup, Backdrop> Template = new("Save trouble", (popup, backdrop) =>
    {
        // One above the order of tooltips, so that they don't cover the window.
        backdrop.Layering.Order = CanvasOrder.Tooltips + 1;
        backdrop.Children.Add(new Window(WindowSize.Small with { Height = null }, "Your Save", canClose: false)
        {
            Body = { Children = { popup._words } },
            Footer = { Children = { popup._understood } },
        });
    });

    readonly Label _words = new("", Style.Speech) { TextAlign = Align.Centre };
    readonly PushButton _understood = new("Understood", Tone.Gold) { Width = 360, Keys = Shortcuts.GoOn };

    public Task OpenAsync(string trouble, CancellationToken token)
    {
        _words.Text = trouble;
        return Show(_understood.NextClick, token);
    }
}
