using CorvaneCore.Logging;

namespace Vantor.Gameplay.Fights.Presentation;

/// <summary>Speeds an attack's clip up, never down, so that it ends before the next attack is due.</summary>
public sealed class AttackAnimatorBehaviour : AnimatorBehaviour
{
    /// <summary>The animator's number that holds the deadline, in game time. Set it together with the attack's trigger.</summary>
    public const string LastTimeToFinishAttack = nameof(LastTimeToFinishAttack);

    static readonly ILogger Logger = LogManager.GetLogger<AttackAnimatorBehaviour>();

    float _originalSpeed;

    public AttackAnimatorBehaviour() => States = ["Attack"];

    /// <summary>Who attacks, for the log: "Enemy", "Pet" or "Player".</summary>
    public string Fighter { get; set; } = "Enemy";

    protected override void OnStateEnter(Animator animator)
    {
        _originalSpeed = animator.Pace;
        float deadline = animator.Number(LastTimeToFinishAttack), now = (float)Time.Elapsed;
        if (deadline > now)
        {
            animator.Pace = MathF.Max(_originalSpeed, animator.Clip.Seconds / (deadline - now));
            return;
        }

        Logger.LogError(
            $"{Fighter} animation for {Object.Name} should've ended by {deadline} but it's {now} already. State name hash {animator.State}");
    }

    protected override void OnStateExit(Animator animator) => animator.Pace = _originalSpeed;
}
