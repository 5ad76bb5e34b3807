namespace Vantor.Gameplay.Encounters;

/// <summary>The seal on the ground on both sides of a gate: which key it wants, and whether the hero has it.</summary>
public sealed class GateDecal : Component
{
    /// <summary>In metres, from the middle of the gate to where a seal begins.</summary>
    const float Threshold = 0.25f;

    readonly List<DecalView> _seals = [];
    float _size;

    public static readonly Template<GateDecal> Template = new("Gate decal", decal =>
    {
        foreach (float side in (float[])[1, -1])
        {
            SceneObject seal = decal.Object.Child("Seal");
            seal.LocalRotation = Quaternion.LookAlong(new(0, 0, -side));
            decal._seals.Add(seal.Add<DecalView>());
        }
    });

    /// <summary>The seals reach as far as the gate answers, so that whoever stands on one is heard.</summary>
    public void FitInto(float range)
    {
        _size = range - Threshold;
        foreach (DecalView seal in _seals)
            (seal.Size, seal.Position) = (new(_size), Position - (seal.Object.Forward * (Threshold + (_size / 2))));
    }

    /// <param name="requiredKey">Empty for a gate that no key opens.</param>
    public void Setup(string? requiredKey, bool isKeyFound)
    {
        var look = requiredKey switch
        {
            "Sun Key" => Prefabs.Instance.GateDecalSun,
            "Moon Key" => Prefabs.Instance.GateDecalMoon,
            "Star Key" => Prefabs.Instance.GateDecalStar,
            "" => Prefabs.Instance.GateDecalMystery,
            _ => throw new NotImplementedException($"Unknown key for decal! {requiredKey}"),
        };
        foreach (DecalView seal in _seals)
            (seal.Image, seal.Colour) = (isKeyFound ? look.GateDecalTextureUnlocked : look.GateDecalTextureLocked, look.GateColor);
    }

    /// <summary>The seals widen and fade away.</summary>
    public void Hide() => Run(async token =>
    {
        await Object.Animate(0.6f, Fade, token);
        Object.IsActive = false;
    });

    void Fade(float share)
    {
        foreach (DecalView seal in _seals)
            (seal.Size, seal.Colour) = (new(_size * (1 + (share / 2))), seal.Colour.WithAlpha(1 - share));
    }
}
