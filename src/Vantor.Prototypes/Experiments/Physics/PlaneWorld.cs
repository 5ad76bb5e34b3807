namespace Vantor.Prototypes.Experiments.Physics;

/// <summary>
/// Physics in the plane of x and y, without gravity, for the <see cref="PlaneBody"/>s below its object.
/// Objects may be moved by hand between steps: their bodies follow.
/// </summary>
public sealed class PlaneWorld : Component
{
    /// <summary>In seconds.</summary>
    public const float UsualStep = 0.02f;

    /// <summary>In seconds: more than this of a slow frame isn't made up for.</summary>
    const float LongestBacklog = 0.2f;

    float _backlog;

    /// <summary>In units a second. A body that stays slower falls asleep.</summary>
    public static float LinearSleepTolerance => nkast.Aether.Physics2D.Settings.LinearSleepTolerance;

    /// <summary>Whether it keeps up with the frames. Otherwise only <see cref="Step"/> advances it.</summary>
    public bool StepsByItself { get; set; }

    internal nkast.Aether.Physics2D.Dynamics.World Solver { get; } = new(gravity: default);

    internal List<PlaneBody> Bodies { get; } = [];

    internal List<PlaneJoint> Joints { get; } = [];

    public void Step(int times = 1, float seconds = UsualStep)
    {
        Bodies.ForEach(static body => body.FollowObject());
        Joints.ForEach(static joint => joint.Tie());
        for (int step = 0; step < times; step++)
            Solver.Step(seconds);
        Bodies.ForEach(static body => body.LeadObject());
    }

    internal static PlaneWorld Around(Component member) =>
        member.Object.FindAbove<PlaneWorld>() ?? throw new InvalidOperationException($"There is no {nameof(PlaneWorld)} above '{member}'.");

    protected override void OnUpdate()
    {
        if (!StepsByItself)
            return;
        _backlog = MathF.Min(_backlog + Time.Delta, LongestBacklog);
        int steps = (int)(_backlog / UsualStep);
        _backlog -= steps * UsualStep;
        Step(steps);
    }
}
