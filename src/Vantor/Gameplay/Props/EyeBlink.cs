namespace Vantor.Gameplay.Props;

/// <summary>Turns two eyelids from how they stand to their end rotations, over and over. The curve decides when they close and open.</summary>
public sealed class EyeBlink : Component
{
    Quaternion _leftStart, _rightStart;
    float _passed;

    public SceneObject LeftEye { get; set; } = null!;
    public SceneObject RightEye { get; set; } = null!;
    public Quaternion LeftEndRotation { get; set; } = Quaternion.Identity;
    public Quaternion RightEndRotation { get; set; } = Quaternion.Identity;

    /// <summary>Open for most of the cycle, then one quick blink.</summary>
    public Func<float, float> AnimationCurve { get; set; } = t => MathF.Max(0, 1 - (MathF.Abs(t - 0.97f) / 0.03f));

    public float TweenDuration { get; set; } = 5;

    protected override void OnCreate() => (_leftStart, _rightStart) = (LeftEye.LocalRotation, RightEye.LocalRotation);

    protected override void OnUpdate()
    {
        _passed = (_passed + Time.Delta) % TweenDuration;
        Pose(AnimationCurve(_passed / TweenDuration));
    }

    protected override void OnDisable() => Pose(_passed = 0);

    void Pose(float closed)
    {
        LeftEye.LocalRotation = Quaternion.Slerp(_leftStart, LeftEndRotation, closed);
        RightEye.LocalRotation = Quaternion.Slerp(_rightStart, RightEndRotation, closed);
    }
}
