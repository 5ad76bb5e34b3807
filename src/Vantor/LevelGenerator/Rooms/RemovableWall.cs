namespace Vantor.LevelGenerator.Rooms;

/// <summary>A wall that gives way where a corridor arrives.</summary>
public sealed class RemovableWall : Wall
{
    public List<SceneObject> ObjectsToDeactivateOnWallRemoval { get; } = [];

    public List<SceneObject> ObjectsToActivateOnWallRemoval { get; } = [];

    public void Open()
    {
        Object.IsActive = false;
        ObjectsToActivateOnWallRemoval.ForEach(thing => thing.IsActive = true);
        ObjectsToDeactivateOnWallRemoval.ForEach(thing => thing.IsActive = false);
    }
}
