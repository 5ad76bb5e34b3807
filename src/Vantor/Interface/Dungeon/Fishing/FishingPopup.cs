using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Fishing;

// PENDING(fishing)
public sealed class FishingPopup : Component
{
    public static readonly Template<FishingPopup> Template = new("FishingPopup", _ => { });

    public Task OpenAsync(
        CharacterData characterData, Camera camera, Dictionary<FishRecord, int> fishes, Dictionary<BaitRecord, int> baits,
        IReadOnlyList<FoodRequest> foodRequests, PlayerController player, CancellationToken ct) => StandIn.Close(this, ct);
}
