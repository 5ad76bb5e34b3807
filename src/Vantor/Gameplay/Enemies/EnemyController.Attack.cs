/*
 * Plays an enemy's attack and reports when it reaches its targets. Attack queues the strikes and
 * starts the clip; the handlers it sets on the clip's events then take one strike at a time
 * through StrikeNext. A blow reports at once, a shot only when its projectile arrives. Die runs
 * whatever is still queued.
 */
using CorvaneCore.Logging;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;

namespace Vantor.Gameplay.Enemies;

partial class EnemyController
{
    static readonly ILogger Logger = LogManager.GetLogger<EnemyController>();

    /// <summary>What is still to come of the last attack: one blow, or a shot for each target.</summary>
    readonly Queue<Action> _strikes = [];

    SceneObject _projectileTarget = null!;
    SceneObject _projectileSpawnPoint = null!;

    public Vector3 GetProjectileTargetPosition() => _projectileTarget.Position;

    /// <param name="damageCallback">Hears the index of each target as the attack reaches it.</param>
    /// <param name="timeToNextAttack">In seconds.</param>
    public void Attack(IReadOnlyList<Vector3> targets, bool isProjectileAttack, Action<int> damageCallback, float timeToNextAttack)
    {
        Template<Projectile>? missile = _look.Projectile;
        if (isProjectileAttack != (missile != null))
            Logger.LogError($"{Object.Name}: the attack is a projectile attack: {isProjectileAttack}; a template is assigned: {missile != null}");

        // Strikes that the previous attack never got to are dropped, and their callbacks aren't
        // called.
        _strikes.Clear();
        if (isProjectileAttack && missile != null)
        {
            foreach ((int index, Vector3 target) in targets.Index())
                _strikes.Enqueue(() => Shoot(missile, target, () => damageCallback(index)));
        }
        else
        {
            // Also reached by a projectile attack without a template. Only index 0 is reported,
            // however many targets there are.
            _strikes.Enqueue(() => damageCallback(0));
        }

        _moments.OnHit = _moments.OnShoot = StrikeNext;
        Animator.Withdraw(EnemyStates.Hit);
        Animator.Trigger(EnemyStates.Attack);
        Animator.Set(AttackAnimatorBehaviour.LastTimeToFinishAttack, (float)Time.Elapsed + timeToNextAttack);
        SetWalkingAnimationSpeed(0);
        // Needs at least one target, even for a blow.
        SetRotationTarget(targets[0]);
    }

    void StrikeNext()
    {
        if (_strikes.TryDequeue(out Action? strike))
            strike();
    }

    void Shoot(Template<Projectile> missile, Vector3 target, Action arrived)
    {
        // Read when the shot leaves, whereas the target was fixed when the attack began.
        Vector3 from = _projectileSpawnPoint.Position;
        Object.Spawn(missile, from).Init(from, target, Projectile.FlightSeconds, arrived);
    }
}
