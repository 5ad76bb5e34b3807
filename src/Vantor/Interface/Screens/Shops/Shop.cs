using Vantor.Hero;
using Vantor.Hero.Items;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Screens.Shops;

// PENDING(shops)
public sealed class Shop : Component
{
    public static readonly Template<Shop> Template = new("Shop", _ => { });

    public Task OpenAsync(CharacterData characterData, List<Item> items, IReadOnlyList<RarityCostMultiplier> rarityCosts, CancellationToken ct) =>
        StandIn.Close(this, ct);
}
