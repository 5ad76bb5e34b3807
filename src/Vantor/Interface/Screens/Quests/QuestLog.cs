using Vantor.Gameplay.Dungeon;
using Vantor.Hero;

namespace Vantor.Interface.Screens.Quests;

// PENDING(quests)
public sealed class QuestLog : Component
{
    public static readonly Template<QuestLog> Template = new("QuestLog", _ => { });

    public async Task<QuestEncounter?> OpenAsync(
        CharacterData characterData, Action? onFinishQuestCallback, Action? updateCountersCallback, CancellationToken ct)
    {
        await Frame.Until(() => false, ct);
        return null;
    }
}
