/*
 * Sends its object's walker after the hero and passes the walker's speed on to the animator.
 */
using Vantor.Gameplay.Avatars;

namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>The first pet: all it does is follow the hero.</summary>
public sealed class PetBehaviour : Toy
{
    Animator _animator = null!;
    Walker _agent = null!;
    SceneObject _destination = null!;

    /// <summary>
    /// The order matters: the walker is tested for null before IsOnGround is read. Off the ground
    /// the pet rests too, so Step sets no goal there.
    /// </summary>
    protected override string? Missing =>
        _animator == null ? "animator"
        : _agent == null ? "agent"
        : _destination == null ? "hero to follow"
        : _agent.Agent.IsOnGround ? null : "ground";

    protected override void TakeReferences()
    {
        _animator = Object.Find<Animator>()!;
        _agent = Object.Get<Walker>()!;
        _destination = Game.World.Find<PlayerController>()?.Object!;
    }

    protected override void Step()
    {
        _agent.Agent.SetDestination(_destination.Position);
        _animator.Set("Speed", _agent.Agent.Velocity.Length());
    }
}
