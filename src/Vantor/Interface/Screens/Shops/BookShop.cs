using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Screens.Shops;

// PENDING(shops)
public sealed class BookShop : Component
{
    public static readonly Template<BookShop> Template = new("BookShop", _ => { });

    public Task OpenAsync(CharacterData characterData, IReadOnlyList<BookRecord> books, CancellationToken ct) => StandIn.Close(this, ct);
}
