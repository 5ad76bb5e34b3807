using Rod = nkast.Aether.Physics2D.Dynamics.Joints.DistanceJoint;

namespace Vantor.Prototypes.Experiments.Physics;

/// <summary>Ties the <see cref="PlaneBody"/> of its object to another, middle to middle. The two pass through each other.</summary>
public abstract class PlaneJoint : Component
{
    PlaneWorld _world = null!;
    Rod? _rod;

    /// <summary>Must be set before the next step, and stays.</summary>
    public PlaneBody ConnectedBody { get; set; } = null!;

    public float Distance { get; set; } = 1;

    /// <summary>Swings in a second; 0 is rigid.</summary>
    private protected abstract float Springiness { get; }

    internal void Tie()
    {
        if (_rod is null)
        {
            _rod = new(Object.Get<PlaneBody>()!.Solid, ConnectedBody.Solid, default, default);
            _world.Solver.Add(_rod);
        }
        else if ((_rod.Length, _rod.Frequency) == (Distance, Springiness))
        {
            return;
        }
        (_rod.Length, _rod.Frequency) = (Distance, Springiness);
        _rod.BodyA.Awake = _rod.BodyB.Awake = true;
    }

    // A joint ends with its object, whose body takes the rod out of the solver.
    protected override void OnCreate() => (_world = PlaneWorld.Around(this)).Joints.Add(this);

    protected override void OnDestroy() => _world.OrNull?.Joints.Remove(this);
}
