namespace Vantor.Prototypes.Experiments.Physics;

/// <summary>Pulls or pushes two bodies towards their distance.</summary>
public sealed class SpringJoint : PlaneJoint
{
    /// <summary>Swings in a second.</summary>
    public float Frequency { get; set; } = 1;

    private protected override float Springiness => Frequency;
}
