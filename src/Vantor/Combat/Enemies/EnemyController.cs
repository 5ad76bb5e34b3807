using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using Vantor.Gameplay.Props;
using Vantor.Interface.Widgets;

namespace Vantor.Combat.Enemies;

/// <summary>What the player sees and hears of one enemy. It decides nothing: the fight has happened by the time it is told.</summary>
public sealed partial class EnemyController : Component
{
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

    /// <summary>Where its numbers float up.</summary>
    public CharacterEffectContainer? CharacterEffectContainer { get; set; }

    Animator Animator => _model.Animator;

    public void Configure(string id, bool sleepUntilActivation, Action<EnemyController>? onDeathCallback, bool isRequiredMonster)
    {
        Definition = EnemyRecord.GetDefinitionForId(id);
        Health = Definition.HealthMax;
        _healthBar.Configure(Health, isRequiredMonster);
        _onDeath = onDeathCallback;
        _healthBar.Object.IsActive = !sleepUntilActivation;
        if (sleepUntilActivation)
            Animator.Trigger(EnemyStates.Asleep);
        else
            Spawn();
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
        if (_aside != Vector2.Zero)
            _figure.Position = FigurePosition;
        ShowLapsedDamageOverTime();
        if (!_isDying)
        {
            _stun.Update();
            _poison.Update();
        }
    }

    void Spawn()
    {
        Spawned = true;
        Animator.Withdraw(EnemyStates.Asleep);
        Animator.Trigger(EnemyStates.Spawn);
    }
}
