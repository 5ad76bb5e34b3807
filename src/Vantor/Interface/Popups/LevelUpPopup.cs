using Vantor.GameData;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Popups;

// PENDING(quests)
public sealed class LevelUpPopup : Component
{
    public static readonly Template<LevelUpPopup> Template = new("LevelUpPopup", _ => { });

    public Task OpenAsync(int newXp, XpLevelRecord newLevel, int previousXp, XpLevelRecord previousLevel, CancellationToken token) => StandIn.Close(this, token);
}
