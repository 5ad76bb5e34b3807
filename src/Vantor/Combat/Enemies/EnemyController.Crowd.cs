namespace Vantor.Combat.Enemies;

// In the fight nobody blocks anybody, so a swarm ends up on one spot. On screen the figures make room for each other
// and close in around their foe, while the enemy's own place stays where the fight has it.
partial class EnemyController
{
    const float FoeRadius = 0.85f, SmallestRadius = 0.62f, FarthestAside = 2.4f;

    /// <summary>The share of each error that is made good in a second.</summary>
    const float ElbowRate = 7, RingRate = 7, HomeRate = 0.35f;

    /// <summary>Longer frames would overshoot.</summary>
    const float LongestFrame = 0.05f;

    SceneObject _figure = null!;
    Vector2 _aside;

    /// <summary>Where it is seen to stand.</summary>
    public Vector3 FigurePosition => Position + _aside.Raised();

    float Radius => MathF.Max(_model.Info.Bodies[0].Radius, SmallestRadius);

    /// <summary>How far it sticks out in front: a wolf is much longer than wide.</summary>
    float Snout => MathF.Max(Radius, _model.Info.Max.Z);

    /// <summary>One frame of making room, among its group and around the hero and whomever it fights.</summary>
    public void Jostle(IReadOnlyList<EnemyController> group, Vector3 hero, Vector3 foe)
    {
        Vector2 fromFoe = (FigurePosition - foe).Flat();
        float ring = MathF.Max((Position - foe).Flat().Length(), Snout + FoeRadius);
        Vector2 drift = fromFoe.Unit() * (ring - fromFoe.Length()) * RingRate - _aside * HomeRate + Elbow(hero, FoeRadius);
        for (int i = 0; i < group.Count; i++)
        {
            if (group[i] != this && group[i].Health > 0)
                drift += Elbow(group[i].FigurePosition, group[i].Radius);
        }

        _aside = (_aside + drift * MathF.Min(Time.Delta, LongestFrame)).AtMost(FarthestAside);
        if (_step is null && _finalRotation is null)
            SetRotationTarget(foe);
    }

    Vector2 Elbow(Vector3 other, float otherRadius)
    {
        Vector2 away = (FigurePosition - other).Flat();
        return away.Unit() * MathF.Max(0, Radius + otherRadius - away.Length()) * ElbowRate;
    }
}
