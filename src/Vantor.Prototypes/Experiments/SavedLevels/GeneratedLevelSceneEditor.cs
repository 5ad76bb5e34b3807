using Vantor.Gameplay.Dungeon;
using Vantor.Prototypes.Experiments.Navigation;

namespace Vantor.LevelGenerator;

/// <summary>Makes a scene playable that already holds a built level, in an object named "Level". Open such a scene only alone.</summary>
public sealed class GeneratedLevelSceneEditor : Component
{
    const string LevelName = "Level";

    /// <summary>Afterwards this level is all that can be walked on.</summary>
    public void GenerateNavMesh(SceneObject? levelRoot)
    {
        NavigationSurface.RemoveAllData(Game.World);
        if (levelRoot == null)
            throw new InvalidOperationException($"There is no active object named '{LevelName}'.");
        levelRoot.Add<NavigationSurface>().Build();
    }

    protected override void OnCreate()
    {
        GenerateNavMesh(Game.Scenes.Loaded.SelectMany(scene => scene.FindAll<SceneObject>()).FirstOrDefault(thing => thing.Name == LevelName));
        Game.Scenes.LoadAdded(DungeonTemplateScene.Name).Drop(this);
    }

    protected override void OnDisable() => NavigationSurface.RemoveAllData(Game.World);
}
