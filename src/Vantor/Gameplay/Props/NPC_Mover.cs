using CorvaneCore.Random;

namespace Vantor.Gameplay.Props;

/// <summary>Lets somebody stroll about and make way for the hero. It needs a walker on its object and an animator below it.</summary>
public sealed partial class NPC_Mover : Component
{
    /// <summary>In metres.</summary>
    const float FleeDistance = 2;

    Walker _walker = null!;
    Animator _animator = null!;
    SceneObject? _avoidTarget;

    public float SearchRadius { get; set; } = 2;

    /// <summary>The speed, in metres per second, at which it counts as standing and looks for a new goal.</summary>
    public float StopTreshold { get; set; } = 0.1f;

    public float AvoidPlayerDistance { get; set; } = 1.5f;

    public void Initialize(SceneObject avoidTarget) => _avoidTarget = avoidTarget;

    public void GoToRandomDestination()
    {
        Vector3 offset;
        do
        {
            offset = new(Draw(), Draw(), Draw());
        }
        while (offset.LengthSquared() > 1);
        _walker.Agent.SetDestination(Position + (offset * SearchRadius));

        static float Draw() => (2 * StaticRandom.Shared.NextSingle()) - 1;
    }

    protected override void OnCreate() => (_walker, _animator) = (Object.Get<Walker>()!, Object.Find<Animator>(hiddenToo: true)!);

    protected override void OnUpdate()
    {
        if (_walker.Agent is not { IsOnGround: true } agent || Time.Delta == 0)
            return;
        if (_avoidTarget.OrNull is { } hero && Vector3.Distance(Position, hero.Position) <= AvoidPlayerDistance)
            agent.SetDestination(Position + ((Position - hero.Position).Flat().Unit() * FleeDistance).Raised());
        else if (agent.Velocity.Length() <= StopTreshold && agent.RemainingDistance < agent.Radius)   // not while it is only setting off
            GoToRandomDestination();
        _animator.Set("Speed", agent.Velocity.Length());
    }
}
