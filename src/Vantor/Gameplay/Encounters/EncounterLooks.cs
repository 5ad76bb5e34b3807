using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Encounters;

/// <summary>What the templates of encounters share: their lights, the model that suits a place, and how a find is picked up.</summary>
static class EncounterLooks
{
    public static readonly Colour Gold = Colour.Parse("#ffc04a"), Rose = Colour.Parse("#ff6f8f"), Azure = Colour.Parse("#4d9bff");
    public static readonly Colour Violet = Colour.Parse("#9a5cff"), Venom = Colour.Parse("#70ff60");

    /// <summary>Sparks and a warm light, for whatever is found, opened or freed.</summary>
    public static readonly Template<Effect> Glitter = Effect.Template(
        "Glitter", new(0.7f) { Particles = [ParticleStyles.Glitter, ParticleStyles.Sparks], Density = 3, Height = 0.6f, Light = Gold });

    /// <summary>Dust and splinters, for whatever is hit or broken.</summary>
    public static readonly Template<Effect> Dust = Effect.Template(
        "Dust", new(0.5f) { Particles = [ParticleStyles.Puff, ParticleStyles.Sparks], Density = 4, Height = 0.8f });

    /// <summary>In metres.</summary>
    const float BelowEyeLevel = 1;

    static readonly Motion Hop = new(0.45f, Ease.Linear);

    /// <summary>"forest_chest" for a "chest" in the "Forest"; the plain model where a place has none of its own.</summary>
    public static string ModelAt(string location, string model)
    {
        string local = $"{location.ToLowerInvariant()}_{model}";
        return ModelInfo.Exists(local) ? local : model;
    }

    /// <summary>Lets the hero see past a solid model: an altar at his feet must not black out half of the room.</summary>
    public static Model KeepBelowEyeLevel(this Model prop)
    {
        prop.View.GivesWay = false;   // nor may it fade while he uses it from behind
        foreach (Body body in prop.Bodies)
            body.Size = body.Size with { Y = MathF.Min(body.Size.Y, BelowEyeLevel / prop.Scale.Y) };
        return prop;
    }

    /// <summary>A light, and particles if a style is named, on a child of their own.</summary>
    public static PointLight AddGlow(this SceneObject parent, float height, Colour colour, float strength, float range, string? particles = null)
    {
        SceneObject glow = parent.Child("Glow", at: new(0, height, 0));
        if (particles != null)
            glow.Add<ParticleView>().Style = particles;
        return glow.Add<PointLight>(light => (light.Colour, light.Strength, light.Range) = (colour, strength, range));
    }

    /// <summary>Jumps up, spins, shrinks to nothing and is gone.</summary>
    public static async Task PickUp(this SceneObject find)
    {
        (Vector3 place, Vector3 size) = (find.LocalPosition, find.Scale);
        await find.Animate(Hop, t =>
        {
            find.LocalPosition = place + new Vector3(0, 1.5f * Ease.Out(t), 0);
            find.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Tau * t);
            find.Scale = size * MathF.Max((1 + t) * (1 - (t * t * t)), 0.01f);
        });
        find.IsActive = false;
    }
}
