using Vantor.GameData.Tuning;
using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Finds where a hero lands who is put out of a container's range.</summary>
static class EscapeRoute
{
    /// <summary>In metres. A hero who lands exactly on the range's edge may be inside again by rounding.</summary>
    const float Clearance = 0.05f;

    const int Directions = 24;

    /// <summary>Where the hero would land if there were no walls.</summary>
    public static Vector3 Wanted(EncounterContainer container, SceneObject hero, EscapeMode mode)
    {
        float distance = PlayerTweakable.Instance.EscapeDistance;
        float reach = container.AggroRange + distance + Clearance;
        Vector3 away = (hero.Position - container.Position).Flat().Unit().Raised();
        if (container.ForceEscapeDirection || away == Vector3.Zero)
            away = container.Object.Forward;
        Vector3 outside = container.Position + (away * reach);
        if (container.ForceEscapeDirection)
            return outside;
        return mode switch
        {
            EscapeMode.Teleport or EscapeMode.Somersault => outside - (hero.Forward * distance),
            EscapeMode.FastWalkBack => outside + (away * distance),
            _ => throw new NotImplementedException($"escapeMode: {mode}"),
        };
    }

    /// <summary>
    /// The ground outside the range that is nearest to the wanted point.
    /// A landing in plain sight beats one behind a wall, unless the container insists on its front.
    /// </summary>
    /// <param name="entry">Ground on which the hero stood; the landing is connected to it.</param>
    /// <param name="isTaken">Where he must not land, for example since something else would start at once.</param>
    public static Vector3 OnGround(NavigationMesh ground, EncounterContainer container, Vector3 wanted, Vector3 entry, Predicate<Vector3> isTaken)
    {
        Vector3 start = ground.FindNearest(entry) ?? entry;
        if (container.ForceEscapeDirection && Best([ground.FindNearest(wanted, reachableFrom: start)]) is { } front)
            return front;
        Vector3[] aims = [wanted, .. Around(container, margin: 0.5f), .. Around(container, margin: 2)];
        return Best(aims.Select(EndOfStraightWalk)) ?? Best(aims.Select(aim => ground.FindNearest(aim, reachableFrom: start))) ?? start;

        Vector3? EndOfStraightWalk(Vector3 aim) => ground.CanWalkStraight(start, aim, out Vector3 hit) ? aim : hit;

        Vector3? Best(IEnumerable<Vector3?> landings) => landings
            .Where(landing => landing is { } point && Vector3.Distance(point, container.Position) >= container.AggroRange + (Clearance / 2))
            .Where(landing => !isTaken(landing!.Value))
            .MinBy(landing => Vector3.Distance(landing!.Value, wanted));
    }

    static IEnumerable<Vector3> Around(EncounterContainer container, float margin) => Enumerable.Range(0, Directions)
        .Select(step => container.Position + (GroundPlane.Heading(MathF.Tau * step / Directions).Raised() * (container.AggroRange + margin)));
}
