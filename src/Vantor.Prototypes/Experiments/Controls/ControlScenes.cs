/*
 * Offers four test scenes, each made of one walled yard plus a method that adds a figure, its
 * controls and a camera. InTheYard wraps such a method so that the yard and its navigation surface
 * are built before the figure arrives. The state machines at the top belong to the two tigers: one
 * follows the hero through PetBehaviour, the other answers the triggers and the speed number that
 * pet_tiger_move sets.
 */
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Models;
using Vantor.Prototypes.Experiments.Navigation;

namespace Vantor.Prototypes.Experiments.Controls;

/// <summary>The early tries at moving a figure and a camera, each in the same walled yard.</summary>
static class ControlScenes
{
    const float YardWidth = 20;

    /// <summary>
    /// Four cells of five units cover YardWidth: the outer middle at 7.5 plus half a cell reaches
    /// 10, where the walls stand.
    /// </summary>
    static readonly float[] CellMiddles = [-7.5f, -2.5f, 2.5f, 7.5f];

    static readonly StateMachine Following = new StateMachine("Locomotion").Walk("Locomotion", new("Idle", 0), new("Walk", 1.5f), new("Run", 5.5f));

    /// <summary>
    /// The trigger names must match those in pet_tiger_move. It eases speed towards 0, 0.5 or 1, so
    /// 0.1 and 0.75 part standing, walking and running. Idle has no way straight to Run: from rest,
    /// speed passes 0.75 after about 0.14 seconds (0.1 × ln 4), with Walk in between.
    /// </summary>
    static readonly StateMachine Played = new StateMachine("Idle", "Walk", "Run", "Attack", "Cast", "Leap")
        .Go("Leap", on: "play_leap")
        .Go("Attack", on: "play_attack01")
        .Go("Cast", on: "play_attack02")
        .Go("Walk", from: "Idle", when: tiger => tiger.Number("speed") > 0.1f)
        .Go("Idle", from: "Walk", when: tiger => tiger.Number("speed") < 0.1f)
        .Go("Run", from: "Walk", when: tiger => tiger.Number("speed") > 0.75f)
        .Go("Walk", from: "Run", when: tiger => tiger.Number("speed") < 0.75f)
        .Go("Idle", from: "Leap", atEnd: true)
        .Go("Idle", from: "Attack", atEnd: true)
        .Go("Idle", from: "Cast", atEnd: true);

    public static IEnumerable<TestScene> All =>
    [
        InTheYard(nameof(KeyboardMovement), "W A S D walk, and the camera keeps its distance.", scene => AddWalkingHero(scene, cameraYaw: 0)),
        InTheYard(nameof(PetBehaviour), "W A S D walk, and the tiger follows.", AddHeroAndPet),
        InTheYard(
            nameof(pet_tiger_move),
            "W and S walk, left Shift runs, Space jumps. The mouse turns, its buttons attack, and Esc sets it free.",
            AddPlayedTiger),
        InTheYard(nameof(CombatTestController), "The green ring is the body, the red one the range of its attacks.", AddFighter),
    ];

    /// <summary>The hero at the origin of a scene that has its ground, walked by keys.</summary>
    public static PlayerController AddWalkingHero(Scene scene, float cameraYaw)
    {
        Tweakable tuning = Tweakable.Instance;
        PlayerController hero = scene.Create(PlayerController.Templates[0]);
        hero.Initialize(tuning.MoveSpeed, tuning.PlayerAcceleration, scene.Create(Prefabs.Instance.CharacterEffectContainer));
        Camera camera = scene.AddCamera(focus: Vector3.Zero, distance: 20, pitch: 50, cameraYaw);
        // The camera must already stand in its place, because KeyboardMovement keeps the offset it
        // finds. Without a Walker on the hero's object it would rest.
        hero.Object.Add<KeyboardMovement>(keys => keys.SetCamera(camera));
        return hero;
    }

    static TestScene InTheYard(string name, string hint, Action<Scene> fill) => new(name, scene =>
    {
        BuildYard(scene);
        fill(scene);
        scene.AddHint(hint);
    });

    static void BuildYard(Scene scene)
    {
        foreach (float along in CellMiddles)
        {
            // The tiles split along the yard's diagonal: six of the sixteen get the first floor.
            foreach (float across in CellMiddles)
                scene.AddScenery(along > across ? "crypt_floor_1" : "crypt_floor_2", new(along, 0, across));
            // One piece at z = -10 is turned about the yard's middle in quarters, so each cell
            // serves all four sides.
            for (int turn = 0; turn < 360; turn += 90)
                scene.AddScenery("crypt_wall_low", Vector3.Transform(new(along, 0, -YardWidth / 2), Quaternion.TurnByDegrees(turn)), turn);
        }
        scene.AddScenery("brazier", new(-5, 0, 4));
        scene.AddScenery("brazier", new(6, 0, -3));
        scene.AddScenery("crate", new(3, 0, 5));
        scene.AddScenery("barrel", new(4.5f, 0, 5.5f));
        scene.Add<Atmosphere>(air => air.Mood = Mood.Town);
        NavigationSurface.AddFloor(scene, YardWidth);
        scene.Add<NavigationSurface>().Build();
    }

    static void AddHeroAndPet(Scene scene)
    {
        AddWalkingHero(scene, cameraYaw: 0);
        SceneObject tiger = scene.Child("Tiger", at: new(-7, 0, -2));
        tiger.AddModel("tiger", machine: Following);
        // PetBehaviour makes the hero's own position the goal, so this distance keeps the tiger
        // from walking into it.
        tiger.Add<Walker>().Agent.StoppingDistance = 2;
        tiger.Add<PetBehaviour>();
    }

    static void AddPlayedTiger(Scene scene)
    {
        SceneObject tiger = scene.Child("Tiger");
        tiger.AddModel("tiger", machine: Played);
        // cameraController turns the parent of its object, so the mouse steers the tiger itself,
        // and with it the Forward along which pet_tiger_move walks.
        tiger.AddCamera(focus: Vector3.UnitY, distance: 7, pitch: 24).Object.Add<cameraController>(look => look.mouseSensitivity = 200);
        tiger.Add<CapsuleMover>();
        // With these numbers Jump starts at √(1.2 × 2 × 9.81), about 4.85 units a second. A
        // positive gravity would make that root NaN.
        tiger.Add<pet_tiger_move>(move =>
        {
            (move.walkSpeed, move.runSpeed, move.gravity, move.jumpHeight) = (2, 5, -9.81f, 1.2f);
            (move.groundCheckDistance, move.groundMask) = (0.3f, [NavigationSurface.FloorLayer, LayerNames.Default]);
        });
        FreeMouseAsync().Drop(scene);

        async Task FreeMouseAsync()
        {
            // Waits for one press only, then the task ends. The scene's token stops the wait if
            // the scene goes first.
            await Frame.Until(() => scene.Game.Keyboard.WasPressed(Key.Escape), scene.Token);
            scene.Game.Pointer.IsLocked = false;
        }
    }

    static void AddFighter(Scene scene)
    {
        scene.Create(CombatTestController.Template);
        scene.AddCamera(focus: Vector3.Zero, distance: 8, pitch: 50);
    }
}
