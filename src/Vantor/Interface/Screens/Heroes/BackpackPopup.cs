using Vantor.Hero;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Screens.Heroes;

// PENDING(heroes)
public sealed class BackpackPopup : Component
{
    public static readonly Template<BackpackPopup> Template = new("BackpackPopup", _ => { });

    public Task OpenAsync(CharacterData hero, IReadOnlyDictionary<string, int> collectedItems, CancellationToken token) => StandIn.Close(this, token);
}
