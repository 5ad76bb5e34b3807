namespace Vantor.Desktop.Drawing;

/// <summary>The sums of "tone.glsl" for one colour, so that the void can be cleared to just what unseen walls look like.</summary>
static class Tone
{
    public static Colour Develop(Vector3 light, bool isFinished)
    {
        float brightest = MathF.Max(1e-4f, MathF.Max(light.X, MathF.Max(light.Y, light.Z)));
        var colour = Vector3.SquareRoot(Vector3.Lerp(light * Shoulder(new(brightest)) / brightest, Shoulder(light), 0.25f));
        return Colour.FromShares(new Vector4(isFinished ? colour : Enrich(colour), 1));
    }

    static Vector3 Shoulder(Vector3 light) =>
        light * ((0.9f * light) + new Vector3(0.3f)) / ((light * ((0.85f * light) + new Vector3(0.62f))) + new Vector3(0.12f));

    static Vector3 Enrich(Vector3 colour)
    {
        Vector3 vivid = colour + (0.12f * (colour - new Vector3(Vector3.Dot(colour, new(0.3f, 0.55f, 0.15f)))));
        return Vector3.Lerp(vivid, vivid * vivid * (new Vector3(3) - (2 * vivid)), 0.25f);
    }
}
