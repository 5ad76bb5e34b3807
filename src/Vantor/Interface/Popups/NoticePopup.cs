/*
 * Shows a title and a text in a small window with a single button. The template puts the window
 * together from the popup's own fields, and OpenAsync sets both texts before Show starts to wait
 * for the click.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Popups;

/// <summary>Bad news that the player mustn't miss. It stays until he has said that he has read it.</summary>
public sealed class NoticePopup : Popup
{
    public static readonly Template<NoticePopup, Backdrop> Template = new("Notice", (popup, backdrop) =>
    {
        // One above the order of tooltips, so that they don't cover the notice.
        backdrop.Layering.Order = CanvasOrder.Tooltips + 1;
        popup._window.Body.Children.Add(popup._words);
        popup._window.Footer.Children.Add(popup._understood);
        backdrop.Children.Add(popup._window);
    });

    readonly Window _window = new(WindowSize.Small with { Height = null }, "", canClose: false);
    readonly Label _words = new("", Style.Speech) { TextAlign = Align.Centre };
    readonly PushButton _understood = new("Understood", Tone.Gold) { Width = 360, Keys = Shortcuts.GoOn };

    public Task OpenAsync(string title, string news, CancellationToken token)
    {
        (_window.Title, _words.Text) = (title, news);
        return Show(_understood.NextClick, token);
    }
}
