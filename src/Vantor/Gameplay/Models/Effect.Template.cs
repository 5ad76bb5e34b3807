/*
 * Sets up an Effect from its look. The model sits on the effect's own object, while particles,
 * burst and light hang from a child raised to the look's height. What must change with age is kept
 * in the effect's fields for its start and updates.
 */
namespace Vantor.Gameplay.Models;

partial class Effect
{
    public static Template<Effect> Template(string name, EffectLook look) => new(name, effect =>
    {
        (effect._look, effect.Seconds) = (look, look.Seconds);
        if (look.Model != null)
            effect._model = effect.Object.AddModel(look.Model, scale: look.Scale);
        SceneObject heart = effect.Object.Child("Heart", at: new(0, look.Height, 0));
        foreach (string style in look.Particles)
            effect._particles.Add(heart.Add<ParticleView>(view => (view.Style, view.Density) = (style, look.Density)));
        // A null Burst fails the pattern. This view stays out of the effect's list, so Spread and
        // Show leave it alone.
        if (look.Burst is var (burst, count))
            heart.Add<ParticleView>(view => (view.Style, view.Density) = (burst, 0)).Burst(count);
        if (look.Light is { } colour)
            effect._light = heart.Child("Light", at: new(0, 0.8f, 0)).Add<PointLight>(light =>
                (light.Colour, light.Range, light.HasHalo) = (colour, 6, false));
    });
}
