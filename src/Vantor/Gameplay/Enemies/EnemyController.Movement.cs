namespace Vantor.Gameplay.Enemies;

partial class EnemyController
{
    const float RotationDuration = 0.5f;

    /// <summary>Steps come a tick apart. When none has followed for this long, the enemy has arrived.</summary>
    const float StepPatience = 0.1f;

    /// <summary>In metres a second. Less is only a shuffle.</summary>
    const float SlowestWalk = 0.5f;

    /// <summary>In metres from its post.</summary>
    const float NearEnough = 0.05f;

    Quaternion? _finalRotation;
    float _rotationTimePassed;
    (Vector3 From, Vector3 To, float Seconds)? _step;
    float _movingTimePassed;
    (Vector3 Place, Quaternion Rotation) _post;

    /// <summary>Set, it walks back to where it first stood, and is then cleared.</summary>
    public bool IsHomeward { get; set; }

    public void SetWalkingAnimationSpeed(float speed) => Animator.Set(EnemyStates.Speed, speed);

    public void SetRotationTarget(Vector3 position) => TurnAlong(position - FigurePosition);

    public void MoveToPosition(Vector3 position, float duration)
    {
        (_step, _movingTimePassed) = ((Position, position, duration), 0);
        SetWalkingAnimationSpeed(Vector3.Distance(Position, position) / duration);
        TurnAlong(position - Position);
    }

    /// <summary>Lets the legs follow the figure, which steps aside on its own, and has it face its foe when it has arrived.</summary>
    public void KeepUpWithFigure(Vector3 foe)
    {
        SetWalkingAnimationSpeed(Footing.Speed > SlowestWalk ? Footing.Speed : 0);
        if (_step is null && _finalRotation is null)
            SetRotationTarget(foe);
    }

    void WalkHome()
    {
        if (!IsHomeward || Health == 0 || _step != null || !Idling())
            return;
        Vector3 way = (_post.Place - Position).Flat().AtMost(Definition.MovementSpeed * Time.Delta).Raised();
        Position += way;
        Footing.Drift(-Footing.Aside.Unit() * MathF.Min(Definition.MovementSpeed, Footing.Aside.Length() / StepPatience));
        IsHomeward = (_post.Place - FigurePosition).Flat().Length() > NearEnough;
        SetWalkingAnimationSpeed(IsHomeward ? Footing.Speed : 0);
        if (IsHomeward)
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Facing(_post.Place), MathF.Min(1, Time.Delta / StepPatience));
        (_finalRotation, _rotationTimePassed) = (IsHomeward ? null : _post.Rotation, 0);
    }

    Quaternion Facing(Vector3 place) => Quaternion.LookAlong((place - FigurePosition) with { Y = 0 });

    void TurnAlong(Vector3 way)
    {
        if (way.Flat() != Vector2.Zero)
            (_finalRotation, _rotationTimePassed) = (Quaternion.LookAlong(way with { Y = 0 }), 0);
    }

    void Turn()
    {
        if (_finalRotation is not { } goal || Time.Delta == 0)
            return;

        _rotationTimePassed += Time.Delta;
        Object.Rotation = Quaternion.Slerp(Object.Rotation, goal, MathF.Min(_rotationTimePassed / RotationDuration, 1));
        if (_rotationTimePassed >= RotationDuration)
            _finalRotation = null;
    }

    void Move()
    {
        if (_step is not var (from, to, seconds))
            return;

        _movingTimePassed += Time.Delta;
        Position = Vector3.Lerp(from, to, MathF.Min(_movingTimePassed / seconds, 1));
        if (_movingTimePassed >= seconds + StepPatience)
        {
            _step = null;
            SetWalkingAnimationSpeed(0);
        }
    }
}
