/*
 * Builds a small closed set for trying out avatars: floor, two walls, two braziers, a hero and a
 * camera that follows him. The constructor's order matters, since the hero is initialized with the
 * effects container and the camera and the audio listener need the hero. Afterwards callers steer
 * the public Hero and Camera, and may add pets or forge weapons.
 */
using Vantor.Audio;
using Vantor.GameData;
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Prototypes.Avatars;

/// <summary>A bare hall, 20 metres square, with the hero in its middle and the camera on him. Scenes and tests give the orders.</summary>
public sealed class TrainingHall
{
    /// <summary>
    /// Four cells of 5 metres, whose middles here cover -10 to 10. The walls and the floor area in
    /// BuildRoom use the same bounds, so change them together.
    /// </summary>
    static readonly float[] CellMiddles = [-7.5f, -2.5f, 2.5f, 7.5f];

    public TrainingHall(Scene scene, int avatar = 0)
    {
        Scene = scene;
        BuildRoom();
        Tweakable tuning = Tweakable.Instance;
        Effects = scene.Create(Prefabs.Instance.CharacterEffectContainer);
        Hero = scene.Create(Prefabs.Instance.PlayerControllers[avatar]);
        Hero.Initialize(tuning.MoveSpeed, tuning.PlayerAcceleration, Effects);
        Camera = scene.Create(CameraController.Template);
        Camera.SetTarget(Hero.Object);
        VantorAudio.Instance.SetAudioListener(Hero.Object);
    }

    public Scene Scene { get; }

    public CharacterEffectContainer Effects { get; }

    public PlayerController Hero { get; }

    public CameraController Camera { get; }

    public static Weapon Forge(ItemType kind, Rarity rarity = Rarity.Common) =>
        new SampleHero { Level = 12, Weapon = kind, Rarity = rarity }.Create().Weapon!;

    public PetController AddPet(PetType type, Vector3 at, Action<bool>? onLowHealth = null)
    {
        // The new pet is taken to be non-null; a type for which none is created would fail further
        // down.
        Pet pet = Pet.CreatePet(type, level: 1)!;
        PetController figure = Scene.Create(PetController.TemplateFor(pet), at);
        figure.Initialize(pet, Hero.Object, onLowHealth, shouldShowHealthBar: true);
        figure.SetCharacterEffectContainer(Effects);
        return figure;
    }

    void BuildRoom()
    {
        foreach (float along in CellMiddles)
        {
            // Splits the floor along its diagonal: 6 of the 16 cells get the first pattern, and
            // the other 10, diagonal included, the second.
            foreach (float across in CellMiddles)
                Scene.AddScenery(along > across ? "crypt_floor_1" : "crypt_floor_2", new(along, 0, across));
            // Walls stand on two sides only, at z = 10 and x = -10; the other two stay open.
            Scene.AddScenery("crypt_wall_1", new(along, 0, 10), turn: 180);
            Scene.AddScenery("crypt_wall_2", new(-10, 0, along), turn: 90);
        }
        Scene.AddScenery("brazier", new(-5, 0, 1));
        Scene.AddScenery("brazier", new(1, 0, 7));
        Area[] floors = [new(new(-10), new(10))];
        Scene.Add<LevelPlan>(plan => plan.Floors = floors);
        Scene.Add<Ground>(ground => ground.Floors = floors);
    }
}
