/*
 * Sets up the book stall and resolves by opening the book shop; the stock is asked of the hero
 * inside the lambda, when the shop is opened.
 */
using Vantor.Hero;
using Vantor.Interface.Popups;
using Vantor.Interface.Screens.Shops;

namespace Vantor.Gameplay.Encounters;

/// <summary>The stall with the books that teach masteries.</summary>
public sealed class BookShopEncounter : ShopCounter
{
    public static readonly Template<BookShopEncounter> Template = Stall<BookShopEncounter>("stall_books", "icons/book_sword");

    public override Task ResolveAsync(CharacterData hero, CancellationToken token) =>
        BookShop.Template.ShowAsync(shop => shop.OpenAsync(hero, hero.GetAvailableBooks(), token));
}
