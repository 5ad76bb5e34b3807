/*
 * Builds a small fishing place in a scene and lets the hero fish there. The constructor does all
 * the setting up: land, air, ground, hero, camera and fishing spot. FishAsync then hands the
 * prepared hero and camera to the spot, along with the running game's fishes and baits. Scenery
 * and spot are placed in the land's own coordinates, while the hero and the landing point follow
 * its turn through Land.Forward.
 */
using Vantor.GameData.Tuning;
using Vantor.Gameplay;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Pets;

namespace Vantor.Prototypes.Screens;

/// <summary>A meadow by a river, with the hero at the end of a jetty.</summary>
public sealed class Riverbank
{
    /// <summary>Where the water begins.</summary>
    public const int BankZ = -5;

    readonly CameraController _camera;
    readonly FishingEncounter _spot;

    /// <param name="turn">In degrees; with 0 the jetty points north.</param>
    public Riverbank(Scene scene, float turn = 0)
    {
        Land = scene.Child("Land");
        // The turn must be set before Land.Forward is read below, or the hero and the spot's
        // facing would not match the jetty.
        Land.LocalRotation = Quaternion.TurnByDegrees(turn);
        BuildLand();
        scene.Add<Atmosphere>(air => air.Mood = Mood.Town);
        scene.Add<Ground>(ground => ground.Floors = [new(new(-10), new(10))]);
        Hero = scene.Create(Prefabs.Instance.PlayerControllers[0], -2 * Land.Forward);
        Hero.Initialize(Tweakable.Instance.MoveSpeed, Tweakable.Instance.PlayerAcceleration, scene.Create(Prefabs.Instance.CharacterEffectContainer));
        _camera = scene.Create(CameraController.Template);
        _camera.SetTarget(Hero.Object);
        _spot = Land.Create(FishingEncounter.Template, new(0, 0.35f, -0.6f));
        _spot.Object.FaceTowards(Land.Position - (Land.Forward * 5));
    }

    public SceneObject Land { get; }

    public PlayerController Hero { get; }

    public Task FishAsync(List<FoodRequest> wishes, CancellationToken token) =>
        _spot.ResolveAsync(PlayerState.CharacterData, Hero, _camera, PlayerState.Fishes, PlayerState.Baits, wishes, -4 * Land.Forward, token);

    void BuildLand()
    {
        // Nine columns, from -20 to 20 in steps of 5. The offsets count from BankZ: grass is
        // centred at z = -7.5 on the dry side and reeds at -4.5, just past the edge.
        for (int x = -20; x <= 20; x += 5)
        {
            Land.AddScenery("forest_floor_grass", new(x, 0, BankZ - 2.5f));
            Land.AddScenery("reeds", new(x + 2.2f, 0, BankZ + 0.5f), turn: 40 * x);
            // Six tiles a column, centred from z = -2.5 to 22.5; the added 2.5 makes the first one
            // begin at the bank.
            for (int z = BankZ; z < 25; z += 5)
                Land.AddScenery("river", new(x, 0, z + 2.5f), scale: 2.5f);
        }
        Land.AddScenery("jetty", new(0, 0, -3));
    }
}
