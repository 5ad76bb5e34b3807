using Vantor.GameData.Tuning;
using Vantor.Gameplay.Enemies;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Avatars;

/// <summary>The scene's camera. It moves as fast as the hero walks, so it rests when he rests and never swims under the pointer.</summary>
public sealed partial class CameraController : Component
{
    /// <summary>When the camera moves by itself, it does so as for a hero who walks this many metres per second.</summary>
    const float OwnPace = 8;

    /// <summary>In metres. Following lags by about two of them, so he ends up a little behind the middle.</summary>
    const float MinLookAhead = 2, MaxLookAhead = 3;

    /// <summary>In metres. The hero himself must not leave the middle of the view.</summary>
    const float FarthestStepBack = 3;

    SceneObject? _target;
    PlayerController? _player;
    TrackingMode _trackingMode;
    Tweakable.BattleCamSettings? _battleCamSettings;
    (SceneObject Target, float Down, float Forward) _lookAt;
    float _cameraDistance;
    Vector3 _normalOffset, _prevTargetPosition, _targetDirection;
    Quaternion _normalRotation;
    bool _springsBack;

    public Camera Camera { get; private set; } = null!;

    /// <summary>Whom the view of a fight keeps clear of the spells.</summary>
    public IReadOnlyList<EnemyController> Fighters { get; set; } = [];

    /// <summary>Follows from the present angle and distance, which become the normal view.</summary>
    public void SetTarget(SceneObject target)
    {
        (_target, _player) = (target, target.Get<PlayerController>());
        _cameraDistance = Vector3.Distance(Position, target.Position);
        Snap();
        (_trackingMode, _normalRotation, _normalOffset) = (TrackingMode.Springy, Object.Rotation, Position - target.Position);
    }

    public void Snap()
    {
        _prevTargetPosition = _target!.Position;
        Position = Behind(_prevTargetPosition);
    }

    public void SetTrackingMode(TrackingMode trackingMode) => _trackingMode = trackingMode;

    public void SetBattleCamSettings(Tweakable.BattleCamSettings settings) => _battleCamSettings = settings;

    /// <summary>Frames something as the hero is framed, but from so many metres lower and closer.</summary>
    public void LookAt(SceneObject target, float moveCameraDownDistance, float moveCameraForwardDistance) =>
        (_lookAt, _trackingMode, _springsBack) = ((target, moveCameraDownDistance, moveCameraForwardDistance), TrackingMode.LookAt, true);

    /// <summary>Glides back to the normal view, also if the hero stands still.</summary>
    public void ReturnToSpringyMode() => (_trackingMode, _springsBack) = (TrackingMode.Springy, true);

    protected override void OnLateUpdate()
    {
        if (_target.OrNull is { } target)
            Track(target);
    }

    static float RateAt(float speed) => Tweakable.Instance.Camera.CameraStiffness * speed;

    void Track(SceneObject target)
    {
        float heroSpeed = _player.OrNull?.Velocity.Length() ?? 0;
        switch (_trackingMode)
        {
            case TrackingMode.Sticky:
                _prevTargetPosition = target.Position;
                Approach(Behind(target.Position), Object.Rotation, RateAt(heroSpeed));
                break;
            case TrackingMode.Springy:
                Lead(target.Position, heroSpeed);
                break;
            case TrackingMode.BattleCam:
                FrameFight(target, _battleCamSettings ?? Tweakable.Instance.Camera.BattleCamSettingsMelee);
                break;
            case TrackingMode.LookAt:
                Approach(CloserTo(_lookAt.Target.Position, _lookAt.Down, _lookAt.Forward), _normalRotation, RateAt(OwnPace));
                break;
        }
    }

    void Lead(Vector3 hero, float heroSpeed)
    {
        Vector3 step = hero - _prevTargetPosition;
        _prevTargetPosition = hero;
        if (step != Vector3.Zero)
            _targetDirection = step.Length() > 1e-5f ? Vector3.Normalize(step) : Vector3.Zero;
        _springsBack &= heroSpeed == 0;
        float lookAhead = _springsBack ? 0 : step == Vector3.Zero ? MinLookAhead : MaxLookAhead;
        Approach(Behind(hero + (_targetDirection * lookAhead)), _normalRotation, RateAt(_springsBack ? OwnPace : heroSpeed));
    }

    void FrameFight(SceneObject hero, Tweakable.BattleCamSettings settings)
    {
        Vector3 focus = hero.Position + (hero.Forward * settings.BattleCamTargetOffsetForward);
        Vector3 place = CloserTo(focus, settings.BattleCamOffsetDown, settings.BattleCamOffsetForward);
        var rotation = Quaternion.LookAlong(focus - place);
        Approach(StepBack(place, rotation), rotation, settings.BattleCamTransitionStrength);
    }

    /// <summary>Far enough to bring all fighters above the lower row of the screen.</summary>
    Vector3 StepBack(Vector3 place, Quaternion rotation)
    {
        var toView = Quaternion.Conjugate(rotation);
        float row = Theme.SpellRow * Canvas.PixelsPerUnitOf(Game.WindowSize) / Game.WindowSize.Y;   // as a share of the view
        float lowest = ((2 * row) - 1) * Camera.HalfView.Y, way = 0;
        Vector3 back = (place - _target!.Position).Flat().Unit().Raised(), backInView = Vector3.Transform(back, toView);
        foreach (EnemyController fighter in Fighters)
        {
            Vector3 seen = Vector3.Transform(fighter.FigurePosition - place, toView);
            if (fighter.Health > 0)
                way = MathF.Max(way, (seen.Y - (lowest * seen.Z)) / (backInView.Y - (lowest * backInView.Z)));
        }
        return place + (back * MathF.Min(way, FarthestStepBack));
    }

    Vector3 Behind(Vector3 point) => point - (Object.Forward * _cameraDistance);

    Vector3 CloserTo(Vector3 point, float down, float forward)
    {
        Vector3 offset = _normalOffset - new Vector3(0, down, 0);
        return point + offset - (Vector3.Normalize(offset) * forward);
    }

    /// <param name="rate">The share of the way that is covered, per second.</param>
    void Approach(Vector3 place, Quaternion rotation, float rate)
    {
        float share = Math.Clamp(Time.Delta * rate, 0, 1);
        if (share > 0)
            (Position, Object.Rotation) = (Vector3.Lerp(Position, place, share), Quaternion.Lerp(Object.Rotation, rotation, share));
    }
}
