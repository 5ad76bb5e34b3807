using CorvaneCore.Random;

namespace Vantor.Gameplay.Props;

/// <summary>Lets chance decide whether its object is there.</summary>
public sealed class EnableObjectRandom : Component
{
    public float EnableChance { get; set; } = 0.5f;

    protected override void OnStart() => Object.IsActive = StaticRandom.Shared.NextSingle() < EnableChance;
}
