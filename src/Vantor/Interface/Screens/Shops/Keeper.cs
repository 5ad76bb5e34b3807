using Vantor.GameData;

namespace Vantor.Interface.Screens.Shops;

/// <summary>Who stands behind a shop's counter, and what they say.</summary>
/// <param name="Place">The name of an illustration, as is <paramref name="Person"/>.</param>
/// <param name="SoldOut">Stands in place of the goods when there are none.</param>
public sealed record Keeper(string ShopName, string Place, string Person, Prose Greeting, Prose SoldOut);
