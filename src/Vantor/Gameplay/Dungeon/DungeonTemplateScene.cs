/*
 * Adds the camera, the curtain and the run itself to a level's scene, and picks the run's music
 * from the location and the current quest.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What every generated level needs to be played. It is added to the scene of the level's location.</summary>
public static class DungeonTemplateScene
{
    public const string Name = "DungeonTemplateScene";

    public static void Build(Scene scene)
    {
        string location = scene.Game.Scenes.Loaded[0].Name;
        // The hero must be in the world before this, since the camera starts at his position.
        scene.Create(CameraController.Template, at: scene.Game.World.Find<PlayerController>()!.Position);
        scene.Create(Curtain.Template);
        scene.Add<DungeonMain>(run => run.BackgroundMusic = MusicFor(location, PlayerState.CharacterData.CurrentDungeonQuest));
    }

    static string MusicFor(string location, QuestRecord? quest)
    {
        // A boss arena outranks the location, even in the forest; without a quest the location
        // alone decides.
        if (quest is { IsBossArena: true })
            return VantorAudio.MusicDungeonBoss;
        return location == "Forest" ? VantorAudio.MusicForest : VantorAudio.MusicDungeon;
    }
}
