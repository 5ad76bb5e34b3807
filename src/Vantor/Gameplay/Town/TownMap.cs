using Vantor.GameData.Tuning;
using Vantor.Gameplay.Sight;
using Vantor.Gameplay.Town.Plan;

namespace Vantor.Gameplay.Town;

/// <summary>The map of the town. "art/illustrations/latebell.py" paints it from the town's plan, and has the same middle and size.</summary>
public sealed class TownMap : Component, IMapSketch
{
    public string Image => "Illustrations/map_latebell";

    public Vector3 Middle { get; } = new Spot { X = -0.5f, Y = -0.5f }.Position;

    public Vector2 Size => new(68, 40);

    public IEnumerable<MapIcon> Icons => Game.World.FindAll<Townsperson>().Where(person => person.HasNews)
        .Select(giver => new MapIcon(giver.Position, ["icons/quest"], MapTweakable.Instance.IconColor));
}
