/*
 * Fills a scene with an atmosphere, an ambient sound, a hero placeholder and a
 * GeneratedLevelScene. Crypt and Forest differ only in the mood, map fog and sound they hand to
 * Build.
 */
using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Props;
using Vantor.Hero;

namespace Vantor.LevelGenerator;

/// <summary>The scenes that levels are grown in. They bring only light and a stand-in for the hero.</summary>
public static class LocationScenes
{
    public static void Crypt(Scene scene) => Build(scene, IsBossFight ? Mood.Throne : Mood.Crypt, mapFog: "#150d29", ambience: "crypt_draught");

    public static void Forest(Scene scene) => Build(scene, IsBossFight ? Mood.Glade : Mood.Forest, mapFog: "#0a1a20", ambience: "forest_night");

    /// <summary>
    /// Without a current quest the pattern does not match, so the ordinary mood is used.
    /// </summary>
    static bool IsBossFight => PlayerState.CharacterData.CurrentDungeonQuest is { IsBossArena: true };

    static void Build(Scene scene, Mood mood, string mapFog, string ambience)
    {
        scene.Add<Atmosphere>(atmosphere => atmosphere.Mood = mood);
        scene.Add<AudioEventOnActivation>(air => air.AudioEventOnEnable = ambience);
        scene.Create(PlayerController.Placeholder).MapFogColor = Colour.Parse(mapFog);
        scene.Add<GeneratedLevelScene>();
    }
}
