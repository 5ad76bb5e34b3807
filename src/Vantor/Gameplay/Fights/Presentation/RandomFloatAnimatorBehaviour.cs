namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Rolls one of the animator's numbers whenever a state ends, so that equal creatures don't move in step.</summary>
public sealed class RandomFloatAnimatorBehaviour : AnimatorBehaviour
{
    public string ParameterName { get; set; } = "";
    public float RandomMin { get; set; }
    public float RandomMax { get; set; } = 1;

    protected override void OnStateExit(Animator animator) =>
        animator.Set(ParameterName, float.Lerp(RandomMin, RandomMax, Random.Shared.NextSingle()));
}
