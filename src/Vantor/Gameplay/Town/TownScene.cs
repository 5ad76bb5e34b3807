using Vantor.Audio;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;

namespace Vantor.Gameplay.Town;

// PENDING(town): bare ground, so that a run has somewhere to end.
public static class TownScene
{
    public static void Build(Scene scene)
    {
        scene.Add<Ground>(ground => ground.Floors = [new(new(-10), new(10))]);
        scene.Create(PlayerController.Placeholder);
        scene.Create(CameraController.Template);
        scene.Add<DungeonMain>(town => (town.SceneIsQuestLocation, town.IsVisibilityEnabled, town.BackgroundMusic) = (false, false, VantorAudio.MusicCity));
    }
}
