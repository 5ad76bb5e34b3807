using Vantor.GameData.Tuning;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;
using Vantor.Gameplay.Models;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Hero.Trades;
using Vantor.Interface.Popups;

namespace Vantor.Gameplay.Encounters;

/// <summary>A place to fish: the hero steps up to the water, takes the rod, and walks off again when he is done.</summary>
public sealed class FishingEncounter : Component, IEncounter
{
    /// <summary>What the camera looks at; the spot itself when null.</summary>
    public SceneObject? CameraTarget { get; set; }

    /// <summary>Where the hero stands and which way he faces; the spot itself when null.</summary>
    public SceneObject? PlayerTarget { get; set; }

    public float CameraMoveDownDistance { get; set; }

    public float CameraMoveForwardDistance { get; set; }

    /// <summary>The mark on the ground, which is hidden while the hero fishes.</summary>
    public SceneObject? Decal { get; set; }

    /// <summary>A marked spot on the bank. The land lies in front of it and the water behind.</summary>
    public static readonly Template<FishingEncounter> Template = new("Fishing spot", spot =>
    {
        spot.PlayerTarget = spot.Object.Child("Stand");
        spot.PlayerTarget.LocalRotation = Quaternion.LookAlong(-Vector3.UnitZ);
        spot.CameraTarget = spot.Object.Child("Water", at: new(0, 0, -2));
        (spot.CameraMoveDownDistance, spot.CameraMoveForwardDistance) = (0, 4);
        spot.Decal = spot.Object.Child("Mark");
        spot.Decal.AddModel("runes_blue", scale: 0.9f);
        spot.Decal.AddModel("fish", scale: 1.5f);
    });

    /// <param name="escapePosition">Where the hero goes afterwards, outside the spot's range.</param>
    public async Task ResolveAsync(
        CharacterData hero, PlayerController avatar, CameraController camera, FishStock fishes, BaitStock baits,
        List<FoodRequest> foodRequests, Vector3 escapePosition, CancellationToken token)
    {
        if (baits.Values.Sum() == 0)
        {
            avatar.AnimateStatusText("You need baits", Colour.White, 0);
            return;
        }
        SceneObject stand = PlayerTarget ?? Object;
        Decal?.IsActive = false;
        avatar.IsKinematic = true;
        camera.LookAt(CameraTarget ?? Object, CameraMoveDownDistance, CameraMoveForwardDistance);
        try
        {
            await StepAsync(avatar, stand.Position, stand.Forward, token);
            avatar.SetFishingRod();
            await Prefabs.Instance.FishingPopup.ShowAsync(screen =>
                screen.OpenAsync(hero, camera.Camera, fishes, baits, foodRequests, avatar, token));
            avatar.SetWeapon(null);
            camera.ReturnToSpringyMode();
            await StepAsync(avatar, escapePosition, escapePosition - avatar.Position, token);
        }
        finally
        {
            camera.ReturnToSpringyMode();
            avatar.OrNull?.IsKinematic = false;
            Decal?.IsActive = true;
        }
    }

    static Task StepAsync(PlayerController avatar, Vector3 goal, Vector3 facing, CancellationToken token) =>
        avatar.StepAsync(goal, facing, FishingTweakable.Instance.PlayerMoveDuration, FishingTweakable.Instance.PlayerRotateDuration, token);
}
