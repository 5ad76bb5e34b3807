using System.Runtime.InteropServices;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Stages;

/// <summary>The lights that reach into a view. Each thing that is drawn gets those that matter most to it, so a level may have any number.</summary>
sealed class Lamps
{
    /// <summary>How many may shine on one thing. More hardly ever reach it, or the ground would show where one square took others than the next.</summary>
    public const int Most = 16;

    readonly List<Lamp> _lamps = [];

    public ReadOnlySpan<Lamp> All => CollectionsMarshal.AsSpan(_lamps);

    public void Clear() => _lamps.Clear();

    public void Add(PointLight light, Stage stage)
    {
        Vector3 place = light.Position;
        if (light.Strength <= 0 || light.Range <= 0 || !stage.View.Frustum.Touches(Bounds.Around(place, light.Range)))
            return;
        double time = stage.Clock + (0.31 * place.X) + (0.17 * place.Z);   // neighbours waver out of step
        float waver = (float)((0.5 * Math.Sin(10.7 * time)) + (0.3 * Math.Sin(17.9 * time)) + (0.2 * Math.Sin(4.9 * time)));
        _lamps.Add(new(place, light.Colour.ToShares().AsVector3() * light.Strength * (1 + (light.Flicker * waver)), light.Range, light.HasHalo));
    }

    /// <summary>Lamps cast no shadows: those of unseen rooms would shine through the walls.</summary>
    public void DimUnseen(SightMap sight)
    {
        foreach (ref Lamp lamp in CollectionsMarshal.AsSpan(_lamps))
            lamp = lamp with { Light = lamp.Light * MathF.Min(1, 1.6f * sight.At(lamp.Place)) };
    }

    /// <summary>Tells a shader the lamps that shine brightest on a box.</summary>
    public void Light(Bounds box, ShaderProgram shader)
    {
        Span<Vector4> pairs = stackalloc Vector4[Most * 2];
        Span<float> weights = stackalloc float[Most];
        int count = 0;
        foreach (Lamp lamp in All)
        {
            float inverse = 1 / (lamp.Range * lamp.Range), left = MathF.Max(0, 1 - (box.SquaredDistanceTo(lamp.Place) * inverse));
            float weight = left * left * lamp.Light.Length();
            int slot = count < Most ? count : IndexOfLeast(weights);
            if (weight <= weights[slot])
                continue;
            (weights[slot], pairs[slot * 2], pairs[(slot * 2) + 1]) = (weight, new(lamp.Place, inverse), new(lamp.Light, 0));
            count = Math.Max(count, slot + 1);
        }
        shader.Set("lampCount", count);
        shader.Set("lamps", pairs);
    }

    static int IndexOfLeast(ReadOnlySpan<float> values)
    {
        int least = 0;
        for (int i = 1; i < values.Length; i++)
            least = values[i] < values[least] ? i : least;
        return least;
    }
}
