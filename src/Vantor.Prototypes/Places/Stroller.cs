/*
 * Steers the hero in OnUpdate, keys before pointer, and lets the camera trail him in OnLateUpdate,
 * after he has moved. Both keys and clicks act through the walker's agent, whose velocity then
 * drives the legs.
 */
namespace Vantor.Prototypes.Places;

/// <summary>A hero who only walks, by keys or to the pointer, and swings his sword. The camera follows him.</summary>
sealed partial class Stroller : Component
{
    const float CameraDistance = 19, CameraEagerness = 6;

    static readonly Vector3 TowardsCamera = Vector3.Normalize(new(0.42f, 0.73f, -0.54f));
    /// <summary>
    /// Flattened to the ground, so that W walks away from the camera, up the screen, and not into
    /// the floor.
    /// </summary>
    static readonly Quaternion UpTheScreen = Quaternion.LookAlong(-TowardsCamera with { Y = 0 });

    Walker _walker = null!;   // set by the template, like the rest
    Animator _legs = null!, _arms = null!;
    Camera _camera = null!;
    Vector3 _focus;

    public void WalkTo(Vector3 place) => _walker.Agent.SetDestination(place);

    protected override void OnStart() => _focus = Position;

    protected override void OnUpdate()
    {
        Vector3 steering = new(Axis(Key.D, Key.Right) - Axis(Key.A, Key.Left), 0, Axis(Key.W, Key.Up) - Axis(Key.S, Key.Down));
        // Opposite keys cancel out to zero, which can't be normalized. Normalizing keeps diagonals
        // as fast as straight lines.
        if (steering != Vector3.Zero)
            _walker.Agent.SetVelocity(Vector3.Transform(Vector3.Normalize(steering), UpTheScreen) * _walker.Agent.Speed);
        else if (Game.Pointer.IsDown)
            WalkToPointer();
        if (Game.Keyboard.WasPressed(Key.Space))
            _arms.Trigger("Attack");
        _legs.Set("Speed", _walker.Agent.Velocity.Length());
    }

    protected override void OnLateUpdate()
    {
        // Independent of the frame rate: at 1/60 s the gap shrinks to exp(-0.1), about 0.905; two
        // such frames give 0.819, as does one of 1/30 s.
        _focus = Vector3.Lerp(Position, _focus, MathF.Exp(-CameraEagerness * Time.Delta));
        _camera.Position = _focus + Vector3.UnitY + (TowardsCamera * CameraDistance);
        _camera.Object.Rotation = Quaternion.LookAlong(-TowardsCamera);
    }

    void WalkToPointer()
    {
        if (_camera.ToGround(Game.Pointer.Position) is { } place)
            WalkTo(place);
    }

    float Axis(Key letter, Key arrow) => Game.Keyboard.IsHeld(letter) || Game.Keyboard.IsHeld(arrow) ? 1 : 0;
}
