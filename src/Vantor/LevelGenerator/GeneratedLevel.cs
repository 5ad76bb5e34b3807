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
        Ground ground = scene.Add<Ground>(ground => ground.Floors = floors);
        (Vector2, Vector2)[] paths = IsOutdoors ? [.. Root.Rooms.SelectMany(room => PathsThrough(room, ground.Mesh))] : [];
        scene.Add<LevelPlan>(plan => (plan.Floors, plan.Paths, plan.IsOutdoors) = (floors, paths, IsOutdoors));
        return ground;
    }

    /// <summary>From every exit a step inwards, and on to the middle as one would walk: the trodden ways show where a room leads.</summary>
    IEnumerable<(Vector2, Vector2)> PathsThrough(DungeonRoom room, NavigationMesh mesh) => room.Exits.SelectMany(exit =>
    {
        var way = new WalkPath();
        mesh.FindPath(Root.ToWorld(exit.Tile.Middle()), Root.ToWorld(room.RoomDimensions.Center), way);
        Vector2[] points = [Root.ToWorld(exit.Middle).Flat(), .. way.Points.Select(point => point.Flat())];
        return points.Zip(points.Skip(1));
    });
}
