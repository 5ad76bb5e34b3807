using Vantor.Audio;
using Vantor.Combat.Pets;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Hero.Pets;

namespace Vantor.Gameplay.Avatars;

/// <summary>The hero's tiger, dragon or phoenix. It follows him at a little distance, until a fight takes it over.</summary>
public sealed partial class PetController : AvatarController
{
    /// <summary>In metres: how far behind the hero it stays, how near it lets him come, and how far it then makes way.</summary>
    const float FollowDistance = 3, TooNear = 1.5f, StepAway = 2;

    /// <summary>In metres. Standing, it takes room for its whole length, so that people go round head and tail too.</summary>
    const float WalkingRadius = 0.4f, HalfLength = 1;

    const float TurnSeconds = 0.2f;

    PetType _type;
    PetAudioEvents _audioEvents = new();
    Walker _walker = null!;
    SceneObject? _hero;
    Vector3? _combatCenter;
    bool _isInCombat, _isKinematicForced, _isReleaseHeldBack;
    bool _petPassiveAbilityActive = true;
    float _prevVelocity;

    /// <summary>Known from <see cref="Initialize"/> on.</summary>
    public Pet Pet { get; private set; } = null!;

    public int ActionUsagesLeft { get; set; }

    /// <summary>What a tiger adds to the hero's attack speed while it stays at his side.</summary>
    public int AttackSpeedBonusPercents => _petPassiveAbilityActive && Pet is { Affix: TigerPetAffix affix } ? affix.AttackSpeedBonus : 0;

    /// <summary>From the start of its active skill until it is back.</summary>
    public bool IsAway => _isKinematicForced;

    public PortraitConfig PortraitConfig => PetsTweakable.Instance.GetPortraitConfig(_type);

    /// <summary>While it is set the pet doesn't follow, and timed moves and turns go on. A release waits for the end of a skill.</summary>
    public bool IsKinematic
    {
        get => _walker.IsKinematic;
        set
        {
            if (!value && _isKinematicForced)
            {
                _isReleaseHeldBack = true;
                return;
            }
            _walker.IsKinematic = value;
            if (value)
            {
                Animator.Set("Speed", 0);
                return;
            }
            Movement.StopMoving();
            Movement.StopTurning();
        }
    }

    /// <summary>Until this is called the pet only stands there, as in a cage or a portrait.</summary>
    /// <param name="onLowHealth">Hears true when its health gets low, and false when it recovers or dies.</param>
    public void Initialize(Pet pet, SceneObject playerTransform, Action<bool>? onLowHealth, bool shouldShowHealthBar)
    {
        (Pet, _hero, _petPassiveAbilityActive, ActionUsagesLeft) = (pet, playerTransform, true, pet.UsageCap);
        (_walker.Agent.Speed, _walker.Agent.Acceleration) = (Tweakable.Instance.MoveSpeed, Tweakable.Instance.PetAcceleration);
        InitializeHealth(onLowHealth, shouldShowHealthBar);
        Events.OnCastPassiveSkill = () =>
        {
            Play(_audioEvents.PassiveAttackAudioEvent);
            Show(_passiveSkillFx, Footing.Place);
        };
    }

    public void SetCharacterEffectContainer(CharacterEffectContainer container) => EffectContainer = container;

    public void SetPosition(Vector3 position)
    {
        Position = position;
        _walker.Agent.Position = position;
    }

    public void ActivatePetPassiveAbility() => _petPassiveAbilityActive = true;

    public void DeactivatePetPassiveAbility() => _petPassiveAbilityActive = false;

    /// <param name="combatCenter">What it turns to when it has come to a stand.</param>
    public void SetCombatMode(bool isCombatActive, Vector3? combatCenter)
    {
        (_isInCombat, _combatCenter, Visual.View.MustBeSeen) = (isCombatActive, combatCenter, isCombatActive);
        if (!isCombatActive)
            Animator.Set("CombatIdle", false);
    }

    public void SetKinematicRotationTarget(Vector3 targetPosition, float rotationDuration)
    {
        IsKinematic = true;
        Movement.TurnTo(targetPosition, rotationDuration);
    }

    public void MoveKinematicToPosition(Vector3 position, float duration)
    {
        IsKinematic = true;
        Animator.Set("Speed", Movement.MoveTo(position, duration));
    }

    public void PlayOutOfCageAnimation(Action callback)
    {
        Animator.Trigger("OutOfCage");
        Events.OnAnimEnd = () =>
        {
            Events.OnAnimEnd = null;
            callback();
        };
    }

    protected override void OnUpdate()
    {
        if (_hero.OrNull is not { } hero)
            return;
        if (!_isInCombat)
            Footing.DriftTo(Vector2.Zero);
        if (IsKinematic)
            Glide();
        else if (_walker.Agent is { IsOnGround: true } agent)
            Follow(agent, hero.Position);
    }

    static void Play(string audioEvent) => VantorAudio.HandleAudioEvent(audioEvent, null);

    void Glide()
    {
        bool wasMoving = Movement.IsMoving;
        Movement.Advance(Time.Delta);
        if (wasMoving && !Movement.IsMoving)
            Animator.Set("Speed", 0);
    }

    void Follow(Agent agent, Vector3 hero)
    {
        Vector3 fromHero = Position - hero;
        bool isInTheWay = fromHero.Length() is > 0.05f and <= TooNear;
        agent.StoppingDistance = isInTheWay ? StepAway / 2 : FollowDistance;
        agent.SetDestination(isInTheWay ? Position + (Vector3.Normalize(fromHero) * StepAway) : hero);

        float speed = agent.Velocity.Length();
        bool stands = speed < 0.1f;
        Animator.Set("Speed", speed);
        (agent.AvoidsOthers, agent.Radius) = (!stands, stands ? HalfLength : WalkingRadius);
        if (speed != _prevVelocity)
            agent.Acceleration = speed < _prevVelocity ? Tweakable.Instance.PetDeceleration : Tweakable.Instance.PetAcceleration;
        _prevVelocity = speed;

        if (!_isInCombat)
            return;
        Animator.Set("CombatIdle", stands);
        if (stands && _combatCenter is { } fight)
            SetKinematicRotationTarget(fight, TurnSeconds);
    }
}
