using Vantor.Gameplay.Models;

namespace Vantor.LevelGenerator.Rooms;

/// <summary>A furnished room, with its origin in the middle of its floor.</summary>
public sealed partial class RoomTemplate : Component
{
    /// <summary>Rugs and confetti are lower than this, in metres, and may stay under whatever stands on them.</summary>
    const float FlatHeight = 0.1f;

    readonly List<Model> _furniture = [], _loose = [];

    /// <summary>The models that may stand in its openings.</summary>
    public IReadOnlyList<string> DoorTemplates { get; private set; } = [];

    /// <summary>What hangs on the walls, and so needs tall ones.</summary>
    public IEnumerable<Model> Hangings => _furniture.Where(Hangs);

    /// <summary>Shelves and trees: before a low wall they would show their backs and hide the hero.</summary>
    public IEnumerable<Model> Bulky => _furniture.Where(thing => !Hangs(thing) && (thing.Info.Max - thing.Info.Min) is { X: > 1.2f, Y: > 1.8f });

    /// <summary>What one may walk over but not stand a chest on: it would stick out.</summary>
    public IEnumerable<Model> Loose => _loose;

    /// <summary>The one within a metre of a point.</summary>
    public RemovableWall RemovableWallAt(Vector3 point) =>
        Object.FindAll<RemovableWall>().FirstOrDefault(wall => Vector3.Distance(wall.Position, point) < 1)
        ?? throw new InvalidOperationException($"The room '{Object.Name}' has no removable wall at {point}.");

    /// <summary>Takes away solid furniture that is nearer to a point than a radius.</summary>
    public void MakeWay(Vector3 point, float radius)
    {
        foreach (Model thing in _furniture.Where(thing => thing.Bodies.Any(body => body.Footprint.DistanceTo(point.Flat()) < radius)))
            thing.IsActive = false;
    }

    static bool Hangs(Model thing) => thing.Info.Min.Y > 1;
}
