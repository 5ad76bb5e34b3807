namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>Steers its object's walker along the world's axes with W, A, S and D, and carries a camera along.</summary>
public sealed class KeyboardMovement : Toy
{
    /// <summary>In metres per second along each axis, so a diagonal is faster.</summary>
    const float Speed = 5;

    Camera _camera = null!;
    Walker _agent = null!;
    Vector3? _stick;

    protected override string? Missing => _camera == null ? "camera" : _agent == null ? "agent" : null;

    /// <summary>The camera keeps the offset that it has when this is created.</summary>
    public void SetCamera(Camera camera) => (_camera, _stick) = (camera, null);

    protected override void OnCreate() => TakeReferences();

    protected override void TakeReferences()
    {
        _agent = Object.Get<Walker>()!;
        _stick ??= _camera.OrNull?.Position - Position;
    }

    protected override void Step()
    {
        _stick ??= _camera.Position - Position;
        _agent.Agent.SetVelocity(new Vector3(Held(Key.D) - Held(Key.A), 0, Held(Key.W) - Held(Key.S)) * Speed);
    }

    /// <summary>Walkers move in the late update. A camera that followed before that would trail by a frame.</summary>
    protected override void OnLateUpdate()
    {
        if (Missing is null && _stick is { } stick)
            _camera.Position = Position + stick;
    }

    int Held(Key key) => Game.Keyboard.IsHeld(key) ? 1 : 0;
}
