using Vantor.Gameplay.Avatars;

namespace Vantor.Gameplay.Props;

/// <summary>Lays footprints behind the walking hero, using the same few again and again.</summary>
public sealed class Footsteps : Component
{
    int _currentStep;
    float _waited;

    /// <summary>Each may have a <see cref="MotionPlayer"/> whose <see cref="MotionPlayer.WhenShown"/> lets it fade.</summary>
    public IReadOnlyList<SceneObject> Footprints { get; set; } = [];

    public float SpawnInterval { get; set; } = 1;

    protected override void OnUpdate()
    {
        if ((_waited += Time.Delta) < SpawnInterval)
            return;
        _waited = 0;
        if (Footprints.Count == 0 || PlayerController.Walking is not { } hero || hero.Velocity == Vector3.Zero)
            return;
        SceneObject print = Footprints[_currentStep];
        _currentStep = (_currentStep + 1) % Footprints.Count;
        print.IsActive = false;
        (print.Position, print.Rotation, print.IsActive) = (hero.Position, hero.Object.Rotation, true);
    }
}
