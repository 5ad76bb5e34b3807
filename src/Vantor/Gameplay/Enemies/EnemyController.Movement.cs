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

    /// <summary>Corners and end of the way back to its post. Empty until it sets off.</summary>
    readonly Queue<Vector3> _wayHome = [];

    /// <summary>Set, it walks back to where it first stood, round whatever is in its way, and is then cleared.</summary>
    public bool IsHomeward
    {
        get;
        set
        {
            field = value;
            _wayHome.Clear();
        }
    }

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
        if (_wayHome.Count == 0)
            SetOffHome();

        Vector2 way = (_wayHome.Peek() - Position).Flat();
        Position += way.AtMost(Definition.MovementSpeed * Time.Delta).Raised();
        if (way.Length() > NearEnough)
        {
            Object.Rotation = Quaternion.Slerp(Object.Rotation, Quaternion.LookAlong(way.Raised()), MathF.Min(1, Time.Delta / StepPatience));
            SetWalkingAnimationSpeed(Footing.Speed);
            return;
        }

        _wayHome.Dequeue();
        if (_wayHome.Count > 0)
            return;
        IsHomeward = false;
        SetWalkingAnimationSpeed(0);
        (_finalRotation, _rotationTimePassed) = (_post.Rotation, 0);
    }

    /// <summary>A fight goes through furniture and walls, so the way begins where the figure is seen. Where none leads home, the rest is straight.</summary>
    void SetOffHome()
    {
        Footing.Rejoin();
        WalkPath path = new();
        Game.World.Find<Ground>()?.Mesh.FindPath(Position, _post.Place, path);
        foreach (Vector3 corner in path.Points)
            _wayHome.Enqueue(corner);
        _wayHome.Enqueue(_post.Place);
        _finalRotation = null;
    }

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
