using Vantor.GameData;
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Dungeon;

namespace Vantor.Interface.Dungeon.Fight;

// PENDING(fight hud)
public sealed class EnemyInfo : Component
{
    public static readonly Template<EnemyInfo, Row> Template = new("Enemy strip", (_, _) => { });

    public void Refresh(PlayerController playerController, QuestRecord? quest, EncounterContainer? container) { }

    public void ForceRefresh(PlayerController playerController, QuestRecord? quest) { }

    public void SetButtonsEnabled(bool enabled) { }
}
