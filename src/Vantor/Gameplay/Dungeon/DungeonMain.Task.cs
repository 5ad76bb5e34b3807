/*
 * Measures the quest's progress and passes the result to the HUD, the gates and the exits.
 * MeasureTask picks the measure by the kind of quest, and its first matching case wins. Kills are
 * counted as the starting number less those left: with 10 at the start and 4 left, 6 of 10 are
 * done.
 */
using Vantor.GameData;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Triggers;
using Vantor.Hero;

namespace Vantor.Gameplay.Dungeon;

/// <summary>How far the quest's task is done, and what that opens.</summary>
partial class DungeonMain
{
    /// <summary>
    /// Set once by PrepareEncounters, and the wanted number in kill quests.
    /// </summary>
    int _initialEnemyCount;

    /// <summary>The living enemies that count: those the quest names, or all if it names none.</summary>
    int GetTargetEnemiesLeft() => Quest is { ShouldKillSpecificEnemies: true } quest
        ? _enemies.Count(enemy => quest.IsRequiredEnemy(enemy.Definition.GroupId))
        : _enemies.Count;

    void UpdateTaskProgressAndEncounters()
    {
        bool isExitTheTask = false;
        // In the town or without a quest, the completion flag and the HUD's progress keep their
        // last state.
        if (SceneIsQuestLocation && Quest is { } quest)
        {
            (int done, int wanted, isExitTheTask) = MeasureTask(quest);
            Stats.TaskCompleted = done >= wanted;
            _ui.SetTaskProgress(done, wanted);
        }
        foreach ((_, GateEncounter gate) in EncountersOf<GateEncounter>())
            gate.UpdateState(_collectedItems);
        // If reaching the exit is itself the task, the exit is open from the start, although
        // progress still reads 0 of 1 until it is found.
        foreach ((EncounterContainer container, DungeonExitEncounter exit) in EncountersOf<DungeonExitEncounter>())
            UpdateExit(container, exit, isOpen: isExitTheTask || Stats.TaskCompleted);
    }

    (int Done, int Wanted, bool IsExitTheTask) MeasureTask(QuestRecord quest) => quest switch
    {
        { ShouldKillAllEnemies: true } or { ShouldKillSpecificEnemies: true } =>
            (_initialEnemyCount - GetTargetEnemiesLeft(), _initialEnemyCount, false),
        { RequiredAmount: >= 1 } => (_collectedItems.GetValueOrDefault(quest.RequiredItem), quest.RequiredAmount, false),
        { ShouldSavePet: true } => (Math.Min(Stats.LootPets.Count, 1), 1, false),
        _ => (Stats.DungeonExitFound ? 1 : 0, 1, true),
    };

    void UpdateExit(EncounterContainer container, DungeonExitEncounter exit, bool isOpen)
    {
        // Compared before the new state is passed on, so repeated updates without a change mark
        // nothing.
        if (exit.IsAvailable != isOpen)
            _characterData.MarkNewPlayerFunnelStepDone(NewPlayerFunnelStep.ExitActivated);
        exit.UpdateStatus(isOpen);
        if (container.Object.Find<ProximityInfo>() is not { } label || Quest is not { } quest)
            return;
        label.SetText(quest.Info.MissionText);
        label.Object.IsActive = !isOpen;
    }
}
