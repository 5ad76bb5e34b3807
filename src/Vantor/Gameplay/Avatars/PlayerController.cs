using CorvaneCore.Logging;
using Vantor.Gameplay.Sight;
using Vantor.Gameplay.Triggers;

namespace Vantor.Gameplay.Avatars;

/// <summary>The hero in a dungeon or in the town. He walks by himself; fights, bashes and escapes make him kinematic and move him.</summary>
public sealed partial class PlayerController : AvatarController
{
    /// <summary>Every timed turn takes this many seconds, however far it goes.</summary>
    const float RotationDuration = 0.5f;

    /// <summary>The radius in which he touches props: a little more than the distance that he keeps from walls.</summary>
    const float Reach = 0.5f;

    /// <summary>In metres.</summary>
    const float Girth = 0.8f;

    static readonly Vector3 Belt = new(0, 0.8f, 0);

    static readonly ILogger Logger = LogManager.GetLogger<PlayerController>();

    SceneObject _light = null!;
    Walker? _walker;
    Vector3? _carriedFrom;   // where the timed moves since he last walked began

    /// <summary>The hero who has been initialized, as opposed to a placeholder or a portrait.</summary>
    public static PlayerController? Walking
    {
        get
        {
            foreach (PlayerController hero in Game.Current.World.FindAll<PlayerController>())
            {
                if (hero._walker is not null)
                    return hero;
            }
            return null;
        }
    }

    public VisibilityController VisibilityController { get; private set; } = null!;

    /// <summary>Where his body is seen, in the units of a canvas that fills the window; null while he is behind the camera.</summary>
    public Box? BodyOnScreen
    {
        get
        {
            if (Game.Camera is not { } camera || camera.ToWindow(Position + Belt) is not { } pixel)
                return null;
            float scale = Canvas.PixelsPerUnitOf(Game.WindowSize);
            return Box.Around(pixel / scale, new(Girth * camera.PixelsPerMetre(Position) / scale));
        }
    }

    /// <summary>The colour of the fog on the map. A scene says it on its <see cref="Placeholder"/>.</summary>
    public Colour MapFogColor { get; set; } = Colour.Parse("#150d29");

    /// <summary>Of his own walking; zero while he is kinematic.</summary>
    public Vector3 Velocity => _walker?.Agent.Velocity ?? Vector3.Zero;

    public bool IsMoving => Velocity.LengthSquared() > 0.01f;

    public bool IsDestinationReached => Walker.Agent.RemainingDistance < 0.01f;

    /// <summary>While it is set he stands, and timed moves and turns go on.</summary>
    public bool IsKinematic
    {
        get => _walker?.IsKinematic ?? false;
        set
        {
            Logger.LogTrace($"IsKinematic: {IsKinematic}->{value}");
            if (!value)
                ReturnThroughWalls();
            Walker.IsKinematic = value;
        }
    }

    Walker Walker => _walker ?? throw new InvalidOperationException($"{this} can't move before it is initialized.");

    /// <summary>Puts him on the ground. Until then he is only a figure, as in a portrait.</summary>
    public void Initialize(float moveSpeed, float acceleration, CharacterEffectContainer characterEffectContainer)
    {
        EffectContainer = characterEffectContainer;
        (Visual.Layer, Visual.View.MustBeSeen) = (LayerNames.PlayerCharacters, true);
        _walker = Object.Add<Walker>();
        (_walker.Agent.Speed, _walker.Agent.Acceleration, _walker.Agent.AvoidsOthers) = (moveSpeed, acceleration, false);
        Object.Add<Body>(body =>
            (body.Size, body.IsRound, body.Touches, body.Met) = (new(2 * Reach, Visual.Info.Height, 2 * Reach), true, true, Push));
    }

    public void SetPosition(Vector3 position)
    {
        (Position, _carriedFrom) = (position, null);
        Walker.Agent.Position = position;
    }

    public void SetDestination(Vector3 destination) => Walker.Agent.SetDestination(destination);

    /// <summary>Steers him for one frame. A length of 1 is his full speed, and zero stops him on the spot.</summary>
    public void SetVelocity(Vector3 requestedMove)
    {
        if (_walker is { IsKinematic: false, Agent: { IsOnGround: true } agent })
            agent.SetVelocity(requestedMove * agent.Speed);
    }

    public void SetWalkingAnimationSpeed(float speed) => Animator.Set("Speed", speed);

    public void SetRotationTarget(Vector3 targetPosition) => Movement.TurnTo(targetPosition, RotationDuration);

    public void MoveToPosition(Vector3 position, float duration)
    {
        _carriedFrom ??= Position;
        SetWalkingAnimationSpeed(Movement.MoveTo(position, duration));
    }

    /// <summary>Cancelled, it leaves him as he is and ends without an error.</summary>
    public Task SetRotationTargetAsync(Vector3 targetPosition, CancellationToken token)
    {
        SetRotationTarget(targetPosition);
        return WaitWhile(() => Movement.IsTurning, Movement.StopTurning, token);
    }

    /// <summary>Cancelled, it leaves him where he is and ends without an error.</summary>
    public Task MoveToPositionAsync(Vector3 position, float duration, CancellationToken token)
    {
        MoveToPosition(position, duration);
        return WaitWhile(() => Movement.IsMoving, Movement.StopMoving, token);
    }

    protected override void OnStart() => _light.IsActive = Object.Scene.Name != "City";

    protected override void OnUpdate()
    {
        CountInvisibilityDown();
        if (_walker is { IsKinematic: false })
            SetWalkingAnimationSpeed(Velocity.Length());
        else
            Movement.Advance(Time.Delta);
    }

    static async Task WaitWhile(Func<bool> isUnderWay, Action stop, CancellationToken token)
    {
        try
        {
            await Frame.Until(() => !isUnderWay(), token);
        }
        catch (OperationCanceledException)
        {
            stop();
        }
    }

    /// <summary>Fighters walk straight through everything. He must not be left in a wall, or behind a gate that is still locked.</summary>
    void ReturnThroughWalls()
    {
        if (_carriedFrom is { } start && Game.World.Find<Ground>()?.Mesh.FindNearest(Position, reachableFrom: start) is { } ground)
            Position = ground with { Y = Position.Y };
        _carriedFrom = null;
    }

    void Push(Body met) => met.Object.Get<IPlayerTriggeredObject>()?.OnPlayerInteract(Position, Velocity, Velocity.Length());
}
