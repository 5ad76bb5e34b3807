namespace Vantor.Interface.Kit;

/// <summary>How the parts of a screen come and go.</summary>
public static class Appearance
{
    const float ShrunkSize = 0.86f;

    /// <summary>Seconds between things that appear one after the other.</summary>
    const float Stagger = 0.05f;

    /// <summary>Fades in and grows, a little past its size. In a row of things, <paramref name="turn"/> is its place.</summary>
    public static Task PopIn(this Element element, int turn = 0, CancellationToken token = default)
    {
        element.Scale = new(ShrunkSize);
        element.Opacity = 0;
        float delay = turn * Stagger;
        return Frame.WhenAll(element.FadeTo(1, Theme.Fade with { Delay = delay }, token),
            element.ScaleTo(1, Theme.Pop with { Delay = delay }, token));
    }

    /// <summary>Lets it fade in and grow whenever it is switched on.</summary>
    public static T PoppingUp<T>(this T element) where T : Element
    {
        element.AddMotions("TooltipAppear").WhenShown = "TooltipAppear";
        return element;
    }

    public static Task PopOut(this Element element, CancellationToken token = default) =>
        Frame.WhenAll(element.FadeTo(0, Theme.Fade, token), element.ScaleTo(ShrunkSize, Theme.Fade, token));

    /// <summary>Lets it pop out, untouchable, and destroys it.</summary>
    public static async Task Vanish(this Element element)
    {
        element.IgnoresPointer = true;
        await element.PopOut();
        element.DestroyNow();
    }

    /// <summary>Switches it on at once, or fades it out and then switches it off. A later call overrules an earlier one.</summary>
    public static void SetShown(this Element element, bool isShown)
    {
        float start = element.Opacity;
        element.Animate(isShown || !element.IsActiveInWorld ? new(0, Ease.Linear) : Theme.Fade, t =>
        {
            element.Opacity = t < 1 ? start * (1 - t) : 1;
            element.IsActive = isShown || t < 1;
        }).Drop();
    }

    /// <summary>Lights it up for a moment, without moving it.</summary>
    public static void Shine(this Element element) => element.Animate(Theme.Darken, t => element.Glow = 0.7f * (1 - t)).Drop();

    /// <summary>Lets it slide, not jump, whenever layout gives it another place.</summary>
    public static T Gliding<T>(this T element) where T : Element
    {
        element.Add<Glide>();
        return element;
    }

    /// <summary>Switches it on and lets it pop in.</summary>
    public static void Reveal(this Element element, int turn = 0)
    {
        element.IsActive = true;
        element.PopIn(turn).Drop();
    }

    /// <summary>Turns it about its long axis until it is seen edge on, in game time.</summary>
    public static Task Fold(this Element element, float seconds, CancellationToken token) =>
        element.Animate(new(seconds, Ease.Linear), t => element.Scale = new(1, float.CosPi(t / 2), 1), token);

    public static Task Unfold(this Element element, float seconds, CancellationToken token) =>
        element.Animate(new(seconds, Ease.Linear), t => element.Scale = new(1, float.SinPi(t / 2), 1), token);
}
