using CorvaneCore.EngineExtensions;
using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;

namespace Vantor.Gameplay.Dungeon;

/// <summary>Puts the hero out of a container's range, and finds where he lands.</summary>
/// <param name="containers">All that the level still holds.</param>
sealed class EscapeRoute(
    PlayerController avatar, CameraController camera, Ground ground, List<EncounterContainer> containers, bool isInTown)
{
    /// <summary>In metres. A hero who lands exactly on the range's edge may be inside again by rounding.</summary>
    const float Clearance = 0.05f;

    const int Directions = 24;

    public async Task EscapeAsync(ContainerVisit visit, EscapeMode mode, CancellationToken token)
    {
        EncounterContainer container = visit.Container;
        Vector3 landing = Landing(visit, Wanted(container, mode));
        avatar.IsKinematic = true;
        camera.SetTrackingMode(TrackingMode.Sticky);
        try
        {
            if (mode == EscapeMode.Teleport || container.ForceEscapeDirection)
                avatar.SetPosition(landing);
            else if (mode == EscapeMode.Somersault)
                await SomersaultAsync(landing, token);
            else
                await StepAsync(landing, facing: container.Position - landing, token);
            if (container.ForceEscapeDirection)
                avatar.Object.FaceTowards(container.Position);
        }
        finally
        {
            camera.ReturnToSpringyMode();
            avatar.OrNull?.IsKinematic = false;
        }
    }

    /// <summary>
    /// The ground outside the range that is nearest to the wanted point, and connected to where the hero came in.
    /// A landing in plain sight beats one behind a wall, unless the container insists on its front.
    /// </summary>
    public Vector3 Landing(ContainerVisit visit, Vector3 wanted)
    {
        EncounterContainer container = visit.Container;
        NavigationMesh mesh = ground.Mesh;
        Vector3 start = mesh.FindNearest(visit.Entry) ?? visit.Entry;
        if (container.ForceEscapeDirection && Best([mesh.FindNearest(wanted, reachableFrom: start)]) is { } front)
            return front;
        Vector3[] aims = [wanted, .. Around(container, margin: 0.5f), .. Around(container, margin: 2)];
        return Best(aims.Select(EndOfStraightWalk)) ?? Best(aims.Select(aim => mesh.FindNearest(aim, reachableFrom: start))) ?? start;

        Vector3? EndOfStraightWalk(Vector3 aim) => mesh.CanWalkStraight(start, aim, out Vector3 hit) ? aim : hit;

        Vector3? Best(IEnumerable<Vector3?> landings) => landings
            .Where(landing => landing is { } point && Vector3.Distance(point, container.Position) >= container.AggroRange + (Clearance / 2))
            .Where(landing => !IsAtACounter(landing!.Value) && !IsBehind(container, landing.Value))
            .MinBy(landing => Vector3.Distance(landing!.Value, wanted));
    }

    /// <summary>Where the hero would land if there were no walls.</summary>
    Vector3 Wanted(EncounterContainer container, EscapeMode mode)
    {
        float distance = PlayerTweakable.Instance.EscapeDistance;
        float reach = container.AggroRange + distance + Clearance;
        Vector3 away = (avatar.Position - container.Position).Flat().Unit().Raised();
        if (container.ForceEscapeDirection || away == Vector3.Zero)
            away = container.Object.Forward;
        Vector3 outside = container.Position + (away * reach);
        if (container.ForceEscapeDirection)
            return outside;
        return mode switch
        {
            EscapeMode.Teleport or EscapeMode.Somersault => outside - (avatar.Object.Forward * distance),
            EscapeMode.FastWalkBack => outside + (away * distance),
            _ => throw new NotImplementedException($"escapeMode: {mode}"),
        };
    }

    static IEnumerable<Vector3> Around(EncounterContainer container, float margin) => Enumerable.Range(0, Directions)
        .Select(step => container.Position + (GroundPlane.Heading(MathF.Tau * step / Directions).Raised() * (container.AggroRange + margin)));

    /// <summary>Stalls stand side by side: a step back from one must not open the next.</summary>
    bool IsAtACounter(Vector3 place) => containers.Exists(other => other.Holds<ShopCounter>() && other.IsInAggroRange(place));

    /// <summary>
    /// As seen from the town's square, which is the origin. The nooks behind its stalls and its portal have no way out
    /// but through their range: a step back would trap the hero there.
    /// </summary>
    bool IsBehind(EncounterContainer container, Vector3 place)
    {
        const float LeastLeanToTheSquare = 0.3f;
        return isInTown && !container.ForceEscapeDirection
            && (container.Holds<ShopCounter>() || container.Holds<QuestEntryEncounter>())
            && Vector2.Dot((place - container.Position).Flat().Unit(), -container.Position.Flat().Unit()) < LeastLeanToTheSquare;
    }

    Task SomersaultAsync(Vector3 landing, CancellationToken token)
    {
        avatar.CoEscape(token).Drop(avatar);
        return avatar.Object.MoveToAsync(landing, TimeSpan.FromSeconds(PlayerTweakable.Instance.EscapeAnimationDuration), token);
    }

    Task StepAsync(Vector3 landing, Vector3 facing, CancellationToken token)
    {
        float seconds = PlayerTweakable.Instance.EscapeFastDuration;
        return avatar.StepAsync(landing, facing, seconds, turnSeconds: seconds / 3, token);
    }
}
