using Vantor.GameData;
using Vantor.Hero;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Screens.Shops;

// PENDING(shops)
public sealed class BaitShop : Component
{
    public static readonly Template<BaitShop> Template = new("BaitShop", _ => { });

    public Task OpenAsync(CharacterData characterData, Dictionary<BaitRecord, int> baits, CancellationToken ct) => StandIn.Close(this, ct);
}
