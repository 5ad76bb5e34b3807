/*
 * Sends copies of a reward's picture across the screen to a counter or a given target. The public
 * methods all lead to FlyAsync, which fixes the route, then starts one FlyImageAsync for each
 * copy, spread over the flyer's Duration. ResourceFlyer supplies sway and scale, and the copies
 * are children of one shared canvas, found or created on demand. Callers may drop a flight, await
 * it, or block for a limited time.
 */
using CorvaneCore.Random;
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

/// <summary>Lets icons fly from a reward to its counter, in game time. They change no number, and without a HUD nothing flies.</summary>
public sealed class ResourceFlyerCanvas : Component
{
    public static readonly Template<ResourceFlyerCanvas, Panel> Template =
        new("Flying icons", (_, root) => root.OnCanvas(CanvasOrder.Flyers).IgnoresPointer = true);

    /// <summary>
    /// Looks for a canvas at each call and creates one in the current scene if there is none, so no
    /// reference to a destroyed one is kept.
    /// </summary>
    public static ResourceFlyerCanvas Instance =>
        Game.Current.World.Find<ResourceFlyerCanvas>() ?? Game.Current.Scenes.Current.Create(Template);

    public static IResourceCounters? UI => Game.Current.World.Find<IResourceCounters>();

    public static void Fly(ResourceFlyer flyer, int count) => FlyAsync(flyer, count).Drop();

    public static void FlyTo(ResourceFlyer flyer, int count, Element target) => FlyAsync(flyer, count, target).Drop();

    public static void FlyAll(params (ResourceFlyer Flyer, int Count)[] rewards) => FlyAllAsync(rewards).Drop();

    public static Task FlyAllAsync(params (ResourceFlyer Flyer, int Count)[] rewards) =>
        Frame.WhenAll(rewards.Select(reward => FlyAsync(reward.Flyer, reward.Count)));

    public static Task FlyAndBlockAsync(ResourceFlyer flyer, int count, float delayForSeconds, float blockForSeconds) =>
        FlyAndBlockAllAsync(delayForSeconds, blockForSeconds, null, (flyer, count));

    /// <summary>Waits until the first flight is over, but no longer than it may block. The flights go on by themselves.</summary>
    public static async Task FlyAndBlockAllAsync(
        float delayForSeconds, float blockForSeconds, Element? target, params (ResourceFlyer Flyer, int Count)[] rewards)
    {
        // The flights start only after this delay, so a flyer destroyed meanwhile sends nothing.
        if (delayForSeconds > 0)
            await Frame.Delay(delayForSeconds, CancellationToken.None);
        // Collecting into an array starts each flight exactly once; a lazy query would start them
        // again at each pass.
        Task[] flights = [.. rewards.Select(reward => FlyAsync(reward.Flyer, reward.Count, target))];
        Array.ForEach(flights, flight => flight.Drop());
        // A flight with nothing to send is complete at once and ends the wait. With no rewards at
        // all, the full blockForSeconds passes.
        for (double end = Time.Elapsed + blockForSeconds; Time.Elapsed < end && !Array.Exists(flights, flight => flight.IsCompleted);)
            await Frame.Next(CancellationToken.None);
    }

    /// <summary>Ends when the last copy has landed. Both ends are taken at the start, so the screen of the reward may close meanwhile.</summary>
    public static async Task FlyAsync(ResourceFlyer flyer, int count, Element? target = null)
    {
        count = Math.Min(count, flyer.MaxIcons);
        if (count <= 0 || flyer.IsDestroyed || UI is not { } counters)
            return;

        ResourceFlyerCanvas canvas = Instance;
        // The route is taken before the first await, while the source is still there. CounterOf is
        // asked only when no target was given.
        var route = Route.Between((Element)flyer.Object, target ?? CounterOf(flyer.Type, counters), flyer.UseTargetImageInsteadOfSource);
        // The copies end as soon as either the canvas or the HUD is gone. The source is disposed
        // only after all of them have finished.
        using var life = CancellationTokenSource.CreateLinkedTokenSource(canvas.Token, counters.Token);
        // With 5 copies and a Duration of 0.5 they start at 0, 0.1, 0.2, 0.3 and 0.4 seconds, and
        // the last lands at about 0.9.
        await Frame.WhenAll(Enumerable.Range(0, count).Select(index =>
            canvas.FlyImageAsync(flyer, route, index * flyer.Duration / count, life.Token)));
    }

    static Element CounterOf(VantorResources.Resource resource, IResourceCounters counters) => resource switch
    {
        VantorResources.Resource.Coins => counters.CoinIconTarget,
        VantorResources.Resource.Trophies => counters.TrophyIconTarget,
        VantorResources.Resource.Xp => counters.XpLevelIconTarget,
        _ => throw new ArgumentException($"{resource} has no counter, so its flight needs a target."),
    };

    async Task FlyImageAsync(ResourceFlyer flyer, Route route, float delay, CancellationToken token)
    {
        if (delay > 0)
            await Frame.Delay(delay, token);
        Picture copy = Object.Put(new Picture { Image = route.Image, Fit = Fit.Contain, Width = route.Size.X, Height = route.Size.Y });
        // A random phase from 0 up to half a turn, and a frequency within a tenth of the set one,
        // keep the copies from flying in one line.
        float phase = MathF.PI * StaticRandom.Shared.NextSingle();
        float frequency = flyer.WaveFrequency * float.Lerp(0.9f, 1.1f, StaticRandom.Shared.NextSingle());
        try
        {
            await copy.Animate(new(flyer.Duration, Ease.Linear), t =>
            {
                // Half the size is taken off because the route joins the middles of both elements,
                // while Shift places the copy's corner.
                copy.Shift = Vector2.Lerp(route.From, route.To, t) + (route.Side * flyer.SwayAt(t, phase, frequency)) - (route.Size / 2);
                copy.Scale = new(flyer.ScaleAt(t));
            }, token);
            // The target may have been destroyed during the flight.
            route.Target.OrNull?.Shine();
            await Frame.Next(token);
        }
        finally
        {
            // Runs after a cancelled flight too, so no copy is left on the canvas.
            copy.Destroy();
        }
    }

    /// <summary>What flies, and between which points of the screen.</summary>
    readonly record struct Route(string? Image, Vector2 Size, Vector2 From, Vector2 To, Element Target)
    {
        /// <summary>Across the way.</summary>
        public Vector2 Side => Vector2.Distance(From, To) > 1e-5f ? Vector2.Normalize(new(From.Y - To.Y, To.X - From.X)) : Vector2.Zero;

        public static Route Between(Element source, Element target, bool showsTarget)
        {
            // Sizes and screen boxes are read below, so both elements need an up-to-date layout
            // first.
            source.LayOutNow();
            target.LayOutNow();
            Element shown = showsTarget ? target : source;
            Picture picture = shown.Find<Picture>(hiddenToo: true) ?? throw new ArgumentException($"'{shown}' has no picture that could fly.");
            // A width or height set on the picture goes before the one that layout gave it.
            var size = new Vector2(picture.Width ?? picture.Size.X, picture.Height ?? picture.Size.Y);
            return new(picture.Image, size, source.BoxOnScreen.Middle, target.BoxOnScreen.Middle, target);
        }
    }
}
