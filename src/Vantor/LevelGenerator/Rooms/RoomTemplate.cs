using Vantor.Gameplay.Models;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>A furnished room, with its origin in the middle of its floor.</summary>
public sealed partial class RoomTemplate : Component
{
    /// <summary>Rugs and confetti are lower than this, in metres, and may stay under whatever stands on them.</summary>
    const float FlatHeight = 0.1f;

    readonly List<Model> _furniture = [];

    /// <summary>The models that may stand in its openings.</summary>
    public IReadOnlyList<string> DoorTemplates { get; private set; } = [];

    /// <summary>What hangs on the walls, and so needs tall ones.</summary>
    public IEnumerable<Model> Hangings => _furniture.Where(thing => thing.Info.Min.Y > 1);

    /// <summary>Takes away solid furniture that is nearer to a point than a radius.</summary>
    public void MakeWay(Vector3 point, float radius) => Remove(thing => thing.Bodies.Any(body => body.Footprint.DistanceTo(point.Flat()) < radius));

    /// <summary>Takes away the rugs that would cover something flat.</summary>
    public void BareFloor(Vector3 point, float radius) => Remove(thing => IsFlat(thing) && Outline(thing).DistanceTo(point.Flat()) < radius);

    static bool IsFlat(Model thing) => thing.Info.Height < FlatHeight;

    static Footprint Outline(Model thing) =>
        new(thing.Position.Flat(), ((thing.Info.Max - thing.Info.Min) * thing.Scale).Flat(), thing.Forward.Flat().Yaw(), IsRound: false);

    void Remove(Predicate<Model> isInTheWay) => _furniture.FindAll(isInTheWay).ForEach(thing => thing.IsActive = false);
}
