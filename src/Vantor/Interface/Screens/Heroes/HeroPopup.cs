using Vantor.GameData;
using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;

namespace Vantor.Interface.Screens.Heroes;

// PENDING(heroes)
public sealed class HeroPopup : Component
{
    public static readonly Template<HeroPopup> Template = new("HeroPopup", _ => { });

    public Task OpenAsync(
        CharacterData characterData, List<Item> items, List<Pet> pets, Dictionary<FishRecord, int> fishes, Dictionary<BaitRecord, int> baits,
        CancellationToken ct) => Frame.Until(() => false, ct);
}
