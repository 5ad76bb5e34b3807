using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Fights.Presentation;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Props;
using Vantor.Interface.Widgets;

namespace Vantor.Gameplay.Enemies;

/// <summary>What the player sees and hears of one enemy. It decides nothing: the fight has happened by the time it is told.</summary>
public sealed partial class EnemyController : Component
{
    const int DebugHealth = 10_000;

    CharacterEffectContainer? _characterEffectContainer;
    EnemyLook _look = null!;
    Model _model = null!;
    CharacterAnimationEventHandler _moments = null!;
    CameraFacingCanvas _sign = null!;
    HealthBar _healthBar = null!;
    Action<EnemyController>? _onDeath;

    public EnemyRecord Definition { get; private set; } = null!;

    /// <summary>The health that has been shown. It trails the fight's while a blow is in the air.</summary>
    public int Health { get; private set; }

    public bool Spawned { get; private set; }

    public Footing Footing { get; private set; } = null!;

    /// <summary>Where it is seen to stand; <see cref="Component.Position"/> is where the fight has it.</summary>
    public Vector3 FigurePosition => Footing.Place;

    Animator Animator => _model.Animator;

    public void Configure(string id, bool sleepUntilActivation, Action<EnemyController>? onDeathCallback, bool isRequiredMonster)
    {
        Definition = EnemyRecord.GetDefinitionForId(id);
        Health = Definition.HealthMax;
        _healthBar.Configure(Health, isRequiredMonster);
        (_onDeath, _post) = (onDeathCallback, (Position, Object.Rotation));
        _healthBar.Object.IsActive = !sleepUntilActivation;
        if (sleepUntilActivation)
            Animator.Trigger(EnemyStates.Asleep);
        else
            Spawn();
    }

    /// <summary>Where its numbers float up.</summary>
    public void SetCharacterEffectContainer(CharacterEffectContainer container) => _characterEffectContainer = container;

    /// <summary>Makes it a sparring partner for the next fight that begins.</summary>
    public void DebugHealthBuff() => _healthBar.Health = Health = DebugHealth;

    public void Spawn()
    {
        Spawned = true;
        Animator.Withdraw(EnemyStates.Asleep);
        Animator.Trigger(EnemyStates.Spawn);
    }

    public void AddOnDeathAction(Action<EnemyController> onDeath) => _onDeath += onDeath;

    /// <summary>Wakes a sleeper; false when it was awake.</summary>
    public bool TriggerSpawnIfNeeded()
    {
        if (Spawned)
            return false;

        Spawn();
        Object.Create(EnemyLook.Waking);
        return true;
    }

    public bool Idling() => Animator.State == EnemyStates.Locomotion;

    /// <summary>The fight begins.</summary>
    public void FinishSpawn()
    {
        _healthBar.Object.IsActive = true;
        VantorAudio.HandleAudioEvent(_look.Sounds.AlertAudioEvent, Object);
    }

    public void FinishFight()
    {
        _stun.Clear();
        _poison.Clear();
        SetWalkingAnimationSpeed(0);
    }

    protected override void OnCreate()
    {
        _moments.SetAudioEvents(_look.Sounds);
        foreach (WeaponAttackEffect swing in Object.FindAll<WeaponAttackEffect>(hiddenToo: true))
        {
            _moments.OnAttackStart += swing.Enable;
            _moments.OnAttackEnd += swing.Disable;
        }
    }

    protected override void OnUpdate()
    {
        Turn();
        Move();
        WalkHome();
        Sway();
        ShowLapsedDamageOverTime();
        if (!_isDying)
        {
            _stun.Update();
            _poison.Update();
        }
    }
}
