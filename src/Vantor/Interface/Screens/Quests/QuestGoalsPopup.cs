using Vantor.Hero;
using Vantor.Interface.Popups;

namespace Vantor.Interface.Screens.Quests;

// PENDING(quests)
public sealed class QuestGoalsPopup : Component
{
    public static readonly Template<QuestGoalsPopup> Template = new("QuestGoalsPopup", _ => { });

    public Task OpenAsync(CharacterData hero, string? taskIcon, string? taskProgress, CancellationToken token) => StandIn.Close(this, token);
}
