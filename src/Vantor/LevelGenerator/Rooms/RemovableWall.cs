namespace Vantor.LevelGenerator.Rooms;

/// <summary>A wall that gives way where a corridor arrives.</summary>
public sealed class RemovableWall : Wall
{
    /// <summary>What stops the hero in place of the wall's own model.</summary>
    public SceneObject? BlockerOverride { get; set; }

    public List<SceneObject> ObjectsToDeactivateOnWallRemoval { get; } = [];

    public List<SceneObject> ObjectsToActivateOnWallRemoval { get; } = [];

    public void Open()
    {
        Object.IsActive = false;
        ObjectsToActivateOnWallRemoval.ForEach(thing => thing.IsActive = true);
        ObjectsToDeactivateOnWallRemoval.ForEach(thing => thing.IsActive = false);
    }
}
