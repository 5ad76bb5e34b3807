/*
 * Calls a subclass's hooks when an animator enters or leaves one of the named States.
 */
namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Acts when an animator on its object enters or leaves certain states.</summary>
public abstract class AnimatorBehaviour : Component
{
    public IReadOnlyList<string> States { get; set; } = [];

    protected sealed override void OnCreate()
    {
        // Only animators already on the object are heard, so add them before this runs.
        foreach (Animator animator in Object.Components.OfType<Animator>())
        {
            animator.Entered += state => When(state, OnStateEnter, animator);
            animator.Left += state => When(state, OnStateExit, animator);
        }
    }

    protected virtual void OnStateEnter(Animator animator) { }

    protected virtual void OnStateExit(Animator animator) { }

    void When(string state, Action<Animator> act, Animator animator)
    {
        // States is read at each event, so it may be set after creation.
        if (States.Contains(state))
            act(animator);
    }
}
