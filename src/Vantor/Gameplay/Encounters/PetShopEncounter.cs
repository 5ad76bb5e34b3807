/*
 * Opens the pet shop screen with the player's pets and fishes from PlayerState when the hero is at
 * the stall, and lasts as long as that screen.
 */
using Vantor.Hero;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Shops;

namespace Vantor.Gameplay.Encounters;

/// <summary>The stall with fish for pets.</summary>
public sealed class PetShopEncounter : ShopCounter
{
    public static readonly Template<PetShopEncounter> Template = Stall<PetShopEncounter>("stall_pets", "icons/pet_attack");

    public override Task ResolveAsync(CharacterData hero, CancellationToken token) =>
        PetShop.Template.ShowAsync(shop => shop.OpenAsync(hero, PlayerState.Pets, PlayerState.Fishes, token));
}
