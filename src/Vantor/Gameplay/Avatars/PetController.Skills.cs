using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;
using Vantor.Hero.Pets;

namespace Vantor.Gameplay.Avatars;

/// <summary>What a pet does in a fight, and how it comes back. Each callback is called at the moment at which its blow is seen to land.</summary>
partial class PetController
{
    /// <summary>In seconds: the dash of a flyer, the dragon's stay and its flight home, and the tiger's way back.</summary>
    const float Dash = 0.3f, DragonStay = 0.8f, DragonFlight = 1, RecallRun = 0.5f;

    /// <summary>A phoenix is reborn this many seconds before its skill is ready again.</summary>
    const float RebirthLead = 0.5f;

    Template<Effect>? _activeSkillFx, _passiveSkillFx, _rebirthFx;
    Vector3 _originPosition;
    CancellationTokenSource? _return;

    /// <summary>A blow of the tiger while it fights in the hero's line.</summary>
    public void Attack(float timeToNextAttack, Action? damageCallback)
    {
        Play(_audioEvents.ActiveAttackAudioEvent);
        OnNextHit(() =>
        {
            Animator.Freeze(HitPause);
            damageCallback?.Invoke();
        });
        Animator.Trigger("Attack");
        PaceAttack(timeToNextAttack);
    }

    public void UseActiveSkill(Vector3 position, Action damageCallback)
    {
        Play(_audioEvents.SummonAudioEvent);
        EndReturn();
        ActionUsagesLeft--;
        (_originPosition, _isKinematicForced) = (Position, true);
        Animator.Trigger("UseActiveSkill");
        switch (Pet.Type)
        {
            case PetType.Tiger:
                Run(token => Leap(position, damageCallback, token));
                break;
            case PetType.Dragon:
                Roar(position, damageCallback);
                break;
            case PetType.Phoenix:
                Blaze(position, damageCallback);
                break;
        }
    }

    /// <summary>The dragon spits fire. The phoenix only flares up: its healing is the fight's affair. A tiger does nothing.</summary>
    public void UsePassiveSkill(Vector3 position, Action damageCallback)
    {
        if (Pet.Type == PetType.Tiger)
            return;
        if (_isInCombat)   // Turning makes it stand, and only the end of the hero's fight lets it follow again.
            SetKinematicRotationTarget(position, TurnSeconds);
        Animator.Trigger("UsePassiveSkill");
        Events.OnShoot = Pet.Type == PetType.Dragon ? () => Spit(position, damageCallback) : () => Show(_passiveSkillFx, Footing.Place);
    }

    /// <summary>Brings it back from a skill. A blow that it has begun lands now.</summary>
    public void Recall()
    {
        Events.OnHit?.Invoke();
        _isKinematicForced = true;
        BeginReturn(0, RunBack);
    }

    public void PlayCallBackAudio() => Play(_audioEvents.CallBackAudioEvent);

    async Task Leap(Vector3 position, Action landed, CancellationToken token)
    {
        Animator.Withdraw("Attack");
        Animator.Set("CombatIdle", false);
        SetKinematicRotationTarget(position, TurnSeconds);
        MoveKinematicToPosition(position, PetsTweakable.Instance.TigerJumpDuration);
        Events.OnAttackEnd = () =>
        {
            Events.OnAttackEnd = null;
            Show(_activeSkillFx, Footing.Place);
        };
        await Frame.Until(() => !Movement.IsMoving && !Movement.IsTurning, token);
        landed();
    }

    void Roar(Vector3 position, Action damageCallback)
    {
        Animator.Withdraw("UsePassiveSkill");
        Events.OnShoot?.Invoke();
        Swoop(position, damageCallback);
        BeginReturn(DragonStay, FlyBack);
    }

    /// <summary>It burns up in its own fire, and is gone until it is reborn.</summary>
    void Blaze(Vector3 position, Action damageCallback)
    {
        Visual.IsActive = true;
        Swoop(position, () =>
        {
            Play(_audioEvents.ActiveAttackHitAudioEvent);
            damageCallback();
            Visual.IsActive = false;
            if (ActionUsagesLeft < 1)
                Object.Destroy();
        });
        if (ActionUsagesLeft >= 1)
            BeginReturn(((PhoenixPetAction)Pet.Action).ActiveCooldown - RebirthLead, BeReborn);
    }

    void Swoop(Vector3 position, Action hit)
    {
        MoveKinematicToPosition(position, Dash);
        Events.OnAttackStart = () => Play(_audioEvents.ActiveAttackAudioEvent);
        OnNextHit(() =>
        {
            Show(_activeSkillFx, position);
            hit();
        });
    }

    void Spit(Vector3 position, Action damageCallback)
    {
        Events.OnShoot = null;
        Vector3 mouth = Footing.Place + Object.Forward + new Vector3(0, 1, 0);
        Object.Scene.Create(DragonFire).Init(mouth, position, Projectile.FlightSeconds, () =>
        {
            if (!IsDestroyed)
                Show(_passiveSkillFx, position with { Y = Position.Y });
            Play(_audioEvents.PassiveAttackHitAudioEvent);
            damageCallback();
        });
        Play(_audioEvents.PassiveAttackAudioEvent);
    }

    void BeginReturn(float afterSeconds, Func<CancellationToken, Task> travel)
    {
        EndReturn();
        _return = CancellationTokenSource.CreateLinkedTokenSource(Token);
        ReturnAfter(afterSeconds, travel, _return.Token).Drop(this);
    }

    /// <summary>A return that went on beside the next skill would end the hold in the middle of it.</summary>
    void EndReturn()
    {
        _return?.Cancel();
        _return?.Dispose();
        _return = null;
    }

    async Task ReturnAfter(float seconds, Func<CancellationToken, Task> travel, CancellationToken token)
    {
        await Frame.Delay(seconds, token);
        Play(_audioEvents.ResurrectAudioEvent);
        await travel(token);
    }

    async Task RunBack(CancellationToken token)
    {
        Vector3 fight = Position;
        SetKinematicRotationTarget(_originPosition, TurnSeconds);
        await TravelBack(RecallRun, token);
        SetKinematicRotationTarget(fight, TurnSeconds);
        await Frame.Next(token);
        EndSkill();
    }

    /// <summary>The clip turns the dragon round twice, and at each of its ends the object takes that turn over.</summary>
    async Task FlyBack(CancellationToken token)
    {
        int turns = 0;
        Events.OnAnimEnd = () =>
        {
            Turn(180);
            if (++turns == 2)
                Events.OnAnimEnd = null;
        };
        await TravelBack(DragonFlight, token);
        await Frame.Next(token);
        EndSkill();
    }

    async Task TravelBack(float seconds, CancellationToken token)
    {
        Animator.Trigger("Return");
        MoveKinematicToPosition(_originPosition, seconds);
        await Frame.Until(() => !Movement.IsMoving, token);
    }

    async Task BeReborn(CancellationToken token)
    {
        (Position, Visual.IsActive) = (_originPosition, true);
        Animator.Trigger("Rebirth");
        Show(_rebirthFx, Footing.Place);
        await Frame.Until(() => Animator.State != "Rebirth" && !Animator.IsTriggered("Rebirth"), token);
        EndSkill();
    }

    void EndSkill()
    {
        _isKinematicForced = false;
        if (_isReleaseHeldBack)
            IsKinematic = _isReleaseHeldBack = false;
        Animator.Set("CombatIdle", _isInCombat);
    }

    void OnNextHit(Action hit) => Events.OnHit = () =>
    {
        Events.OnHit = null;
        hit();
    };

    void Turn(float degrees) => Object.Rotation = Quaternion.TurnByDegrees(degrees) * Object.Rotation;

    void Show(Template<Effect>? effect, Vector3 position)
    {
        if (effect != null)
            Object.Spawn(effect, position);
    }
}
