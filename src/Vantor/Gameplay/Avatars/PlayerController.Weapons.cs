using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Props;
using Vantor.Hero.Items;

namespace Vantor.Gameplay.Avatars;

/// <summary>What he holds, and how he strikes with it.</summary>
partial class PlayerController
{
    SceneObject? _held;
    HeroAnimationSet _animationSet = HeroAnimationSet.Sword;
    Template<Projectile>? _projectileTemplate;
    SceneObject? _projectileSpawnPoint;
    bool _hasBlowsToDeal;

    /// <summary>From the call of an attack until its last blow has landed or its last shot has left, or until something cuts it short.</summary>
    public bool IsAttackAnimationInProgress => _hasBlowsToDeal && (Animator.State == "Attack" || Animator.IsTriggered("Attack"));

    /// <summary>Null leaves his hands empty.</summary>
    public void SetWeapon(Weapon? weapon)
    {
        _held.OrNull?.DestroyNow();
        (_held, _projectileTemplate, _projectileSpawnPoint) = (null, null, null);
        if (weapon is null)
            return;

        Prefabs prefabs = Prefabs.Instance;
        (_animationSet, _projectileTemplate) = weapon switch
        {
            Sword => (prefabs.SwordAnimator, null),
            Bow => (prefabs.BowAnimator, prefabs.ProjectileArrow),
            Staff => (prefabs.StaffAnimator, prefabs.ProjectileStaff),
            _ => throw new NotImplementedException(),
        };
        Events.SetAudioEvents(AudioEvents with { AttackAudioEvent = _animationSet.Sound });
        _held = Visual.Create(Game.Templates[weapon.PrefabName]);
        _projectileSpawnPoint = _held.Find<WeaponProjectileSpawnPoint>()?.Object ?? _held;
    }

    /// <summary><see cref="SetWeapon"/> takes it away again.</summary>
    public void SetFishingRod()
    {
        _held.OrNull?.DestroyNow();
        _held = Visual.Create(Prefabs.Instance.Fishing.RodPrefab).Object;
    }

    /// <param name="targets">Each gets a shot; a blade hits only the first.</param>
    /// <param name="damageCallback">Hears the index of a target when it is hit.</param>
    public void Attack(IReadOnlyList<Vector3> targets, bool isProjectile, int masteryStep, float timeToNextAttack, Action<int>? damageCallback)
    {
        int shots = 0;
        Events.OnShoot = isProjectile ? Shoot : null;
        Events.OnHit = isProjectile ? null : Hit;
        _hasBlowsToDeal = true;
        Animator.ClipOf["Attack"] = _animationSet.ClipFor(masteryStep);
        Begin("Attack");
        PaceAttack(timeToNextAttack);

        void Shoot()
        {
            int target = shots++;
            _hasBlowsToDeal = shots < targets.Count;
            if (target >= targets.Count || _projectileTemplate is null)
                return;
            Vector3 start = _projectileSpawnPoint.OrNull?.Position ?? Position;
            Object.Scene.Create(_projectileTemplate).Init(start, targets[target], Projectile.FlightSeconds, () => damageCallback?.Invoke(target));
        }

        void Hit()
        {
            Animator.Freeze(HitPause);
            _hasBlowsToDeal = false;
            damageCallback?.Invoke(0);
        }
    }

    void ShowSwing(bool isShown)
    {
        if (_held.OrNull?.Find<WeaponAttackEffect>(hiddenToo: true) is not { } swing)
            return;
        if (isShown)
            swing.Enable();
        else
            swing.Disable();
    }
}
