namespace Vantor.Prototypes.Experiments.Physics;

/// <summary>Holds two bodies at exactly their distance.</summary>
public sealed class DistanceJoint : PlaneJoint
{
    private protected override float Springiness => 0;
}
