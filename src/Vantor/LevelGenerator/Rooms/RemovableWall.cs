namespace Vantor.LevelGenerator.Rooms;

/// <summary>A wall that gives way where a corridor arrives.</summary>
public sealed class RemovableWall : Wall
{
    public List<SceneObject> ObjectsToDeactivateOnWallRemoval { get; } = [];

    public void Open()
    {
        Object.IsActive = false;
        ObjectsToDeactivateOnWallRemoval.ForEach(thing => thing.IsActive = false);
    }
}
