using CorvaneCore.Random;

namespace Vantor.Gameplay.Props;

/// <summary>Gives one of an animator's numbers a value by chance, so that equal things don't move alike.</summary>
public sealed class RandomizeAnimationParameter : Component
{
    /// <summary>Null takes the one on this object.</summary>
    public Animator? Animator { get; set; }

    public string ParameterName { get; set; } = "";
    public float RandomMin { get; set; }
    public float RandomMax { get; set; } = 1;

    protected override void OnStart() =>
        (Animator ?? Object.Get<Animator>())?.Set(ParameterName, float.Lerp(RandomMin, RandomMax, StaticRandom.Shared.NextSingle()));
}
