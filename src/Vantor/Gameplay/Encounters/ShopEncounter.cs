/*
 * Sets up a weapon stall with a sword icon and, when it is resolved, shows the shop for the hero
 * with the player's items and the tuned rarity cost factor.
 */
using Vantor.GameData.Tuning;
using Vantor.Hero;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Shops;

namespace Vantor.Gameplay.Encounters;

/// <summary>The stall with weapons, armour, rings and boots.</summary>
public sealed class ShopEncounter : ShopCounter
{
    public static readonly Template<ShopEncounter> Template = Stall<ShopEncounter>("stall_weapons", "icons/sword");

    public override Task ResolveAsync(CharacterData hero, CancellationToken token) =>
        Shop.Template.ShowAsync(shop => shop.OpenAsync(hero, PlayerState.Items, Tweakable.Instance.Shop.RarityCostFactor, token));
}
