/*
 * Sets up the bait stall and resolves by opening the bait shop on PlayerState.Baits, handing back
 * the popup's own task for the caller to await.
 */
using Vantor.Hero;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Shops;

namespace Vantor.Gameplay.Encounters;

/// <summary>The stall with baits.</summary>
public sealed class BaitShopEncounter : ShopCounter
{
    public static readonly Template<BaitShopEncounter> Template = Stall<BaitShopEncounter>("stall_bait", "icons/bait_worm");

    public override Task ResolveAsync(CharacterData hero, CancellationToken token) =>
        BaitShop.Template.ShowAsync(shop => shop.OpenAsync(hero, PlayerState.Baits, token));
}
