using CorvaneCore.Logging;
using Vantor.Gameplay.Enemies;

namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Speeds an attack's clip up, never down, so that it ends before the next attack is due.</summary>
public sealed class AttackAnimatorBehaviour : AnimatorBehaviour
{
    /// <summary>The animator's number that holds the deadline, in game time. Set it together with the attack's trigger.</summary>
    public const string LastTimeToFinishAttack = nameof(LastTimeToFinishAttack);

    float _originalSpeed;

    public AttackAnimatorBehaviour() => States = ["Attack"];

    /// <summary>The controller of whoever attacks. A late attack is logged in its name.</summary>
    public Type Fighter { get; set; } = typeof(EnemyController);

    protected override void OnStateEnter(Animator animator)
    {
        _originalSpeed = animator.Pace;
        float deadline = animator.Number(LastTimeToFinishAttack), now = (float)Time.Elapsed;
        if (deadline > now)
        {
            animator.Pace = MathF.Max(_originalSpeed, animator.Clip.Seconds / (deadline - now));
            return;
        }

        LogManager.GetLogger(Fighter.FullName!).LogError(
            $"{Fighter.Name.Replace("Controller", "")} animation for {Object.Name} should've ended by {deadline} but it's {now} already. State name hash {animator.State}");
    }

    protected override void OnStateExit(Animator animator) => animator.Pace = _originalSpeed;
}
