namespace Vantor.Interface.Kit;

/// <summary>Lets a scene come up out of the dark. It stops no input, and is gone afterwards.</summary>
public sealed class Curtain : Component
{
    static readonly Motion Rise = new(0.6f, Ease.InOut, Unscaled: true);

    public static readonly Template<Curtain, Panel> Template = new("Curtain", (_, cloth) =>
        (cloth.OnCanvas(CanvasOrder.Flyers).Colour, cloth.IgnoresPointer) = (Theme.Ink, true));

    protected override void OnStart() => Run(async token =>
    {
        // The first frame of a scene is a long one, and would use up the motion.
        await Frame.Next(token);
        await ((Element)Object).FadeTo(0, Rise, token);
        Object.Destroy();
    });
}
