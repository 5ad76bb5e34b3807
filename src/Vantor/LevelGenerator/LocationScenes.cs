using Vantor.Gameplay.Avatars;
using Vantor.Hero;

namespace Vantor.LevelGenerator;

/// <summary>The scenes that levels are grown in. They bring only light, air and a stand-in for the hero.</summary>
public static class LocationScenes
{
    public static void Crypt(Scene scene) => Build(scene, IsBossFight ? Mood.Throne : Mood.Crypt, ParticleStyles.Dust);

    public static void Forest(Scene scene) => Build(scene, IsBossFight ? Mood.Glade : Mood.Forest, ParticleStyles.Fireflies);

    static bool IsBossFight => PlayerState.CharacterData.CurrentDungeonQuest?.Name.Contains("BossArena", StringComparison.Ordinal) == true;

    static void Build(Scene scene, Mood mood, string air)
    {
        scene.Add<Atmosphere>(atmosphere => atmosphere.Mood = mood);
        scene.Create(PlayerController.Placeholder);
        scene.Add<GeneratedLevelScene>();
    }
}
