using Vantor.LevelGenerator.Layout;

namespace Vantor.LevelGenerator;

/// <summary>A finished level that is in no scene yet, with what it was made from.</summary>
public sealed record GeneratedLevel(LevelGrid Root, LevelGraph Graph, EnemyResolver.Result Enemies, bool IsOutdoors)
{
    /// <summary>Puts the level into a scene, and gives it the ground on which to walk and see.</summary>
    public Ground Enter(SceneObject scene)
    {
        scene.Children.Add(Root.Object);
        IReadOnlyCollection<Area> floors = Root.Floors;
        scene.Add<LevelPlan>(plan => (plan.Floors, plan.Paths, plan.IsOutdoors) = (floors, IsOutdoors ? [.. Root.Rooms.SelectMany(PathsThrough)] : [], IsOutdoors));
        return scene.Add<Ground>(ground => ground.Floors = floors);
    }

    /// <summary>From every exit a step inwards, and on to the middle: the trodden ways show where a room leads.</summary>
    IEnumerable<(Vector2, Vector2)> PathsThrough(DungeonRoom room)
    {
        foreach (DungeonRoom.Exit exit in room.Exits)
        {
            yield return (InWorld(exit.Middle), InWorld(exit.Tile.Middle()));
            yield return (InWorld(exit.Tile.Middle()), InWorld(room.RoomDimensions.Center));
        }

        Vector2 InWorld(Vector2 point) => Root.ToWorld(point).Flat();
    }
}
