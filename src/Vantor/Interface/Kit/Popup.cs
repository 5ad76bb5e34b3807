using Vantor.Audio;

namespace Vantor.Interface.Kit;

/// <summary>
/// A screen on a <see cref="Kit.Backdrop"/>. Whoever needs it creates it from its template, awaits its <c>OpenAsync</c> and destroys it.
/// It never stops the world.
/// </summary>
public abstract class Popup : Component
{
    protected Backdrop Backdrop => (Backdrop)Object;

    /// <summary>Null opens in silence.</summary>
    protected virtual string? OpenSound => "popup_open";

    protected virtual string? CloseSound => "popup_close";

    /// <summary>Fades away and is then destroyed. From now on, pointer and keys pass through it.</summary>
    public void Dismiss()
    {
        if (IsDestroyed)
            return;
        Backdrop.IgnoresPointer = true;
        Run(async token =>
        {
            // The shade lingers, so that the world doesn't flash up between this popup and the next.
            await FadeOut(Theme.Darken with { Curve = Ease.In }, token);
            Object.Destroy();
        });
    }

    /// <summary>Waits for the first of several things and returns what it stands for.</summary>
    protected static async Task<T> FirstOf<T>(CancellationToken token, params (Func<CancellationToken, Task> Wait, T Meaning)[] choices) =>
        choices[await Frame.WhenAny(token, [.. choices.Select(choice => choice.Wait)])].Meaning;

    /// <summary>
    /// Appears, runs <paramref name="play"/> from the first moment on, and fades away with its result.
    /// The token that it gets ends with it, so whatever it has left running ends, too.
    /// </summary>
    protected async Task<T> Show<T>(Func<CancellationToken, Task<T>> play, CancellationToken token)
    {
        using var open = CancellationTokenSource.CreateLinkedTokenSource(token, Token);
        try
        {
            Appear();
            T result = await play(open.Token);
            await Disappear(open.Token);
            return result;
        }
        finally
        {
            open.Cancel();
        }
    }

    protected Task Show(Func<CancellationToken, Task> play, CancellationToken token) => Show<object?>(async open =>
    {
        await play(open);
        return null;
    }, token);

    /// <summary>For a popup that stays open between two questions; all others use <c>Show</c>.</summary>
    protected void Appear()
    {
        VantorAudio.HandleAudioEvent(OpenSound);
        Backdrop.Shade.Opacity = 0;
        Backdrop.Shade.FadeTo(1, Theme.Darken).Drop();
        foreach (Element part in Backdrop.Content)
            part.PopIn().Drop();
    }

    protected async Task Disappear(CancellationToken token)
    {
        VantorAudio.HandleAudioEvent(CloseSound);
        Element[] parts = [.. Backdrop.Content.Where(part => !part.IgnoresPointer)];
        Array.ForEach(parts, part => part.IgnoresPointer = true);   // a second click must not act once more
        try
        {
            await FadeOut(Theme.Fade, token);
        }
        finally
        {
            Array.ForEach(parts, part => part.IgnoresPointer = false);
        }
    }

    Task FadeOut(Motion shade, CancellationToken token) =>
        Frame.WhenAll([Backdrop.Shade.FadeTo(0, shade, token), .. Backdrop.Content.Select(part => part.PopOut(token))]);
}
