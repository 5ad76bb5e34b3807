using Vantor.GameData;
using Vantor.Hero.Quests;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Dungeon.Dialogs;

// PENDING(dialogs)
public sealed class DungeonExitPortalPopup : Component
{
    public static readonly Template<DungeonExitPortalPopup> Template = new("DungeonExitPortalPopup", _ => { });

    public Task<bool> OpenAsync(DungeonAttemptStats stats, QuestRecord? quest, CancellationToken ct) => StandIn.Ask(this, ct);
}
