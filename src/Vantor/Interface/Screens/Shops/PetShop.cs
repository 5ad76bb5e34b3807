using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Pets;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Screens.Shops;

// PENDING(shops)
public sealed class PetShop : Component
{
    public static readonly Template<PetShop> Template = new("PetShop", _ => { });

    public Task OpenAsync(CharacterData characterData, List<Pet> pets, Dictionary<FishRecord, int> fishes, CancellationToken ct) => StandIn.Close(this, ct);
}
