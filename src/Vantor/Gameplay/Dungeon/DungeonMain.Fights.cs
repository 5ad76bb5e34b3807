/*
 * Wraps a fight in the changes that the run, the HUD and the camera need. FightAsync numbers the
 * group, switches the scene to battle through ShowFight, lets the group resolve the fight, and
 * turns the result into the fate of the visit. ShowFight is called twice, with the container at
 * the start and with null when the method is left, even by an exception. OnEnemyDeath keeps the
 * list of living enemies and the task progress current.
 */
using Vantor.Gameplay.Avatars;
using Vantor.Gameplay.Encounters;
using Vantor.Gameplay.Enemies;
using Vantor.Gameplay.Fights;
using Vantor.Interface.Kit;

namespace Vantor.Gameplay.Dungeon;

/// <summary>What the run does around a fight.</summary>
partial class DungeonMain
{
    /// <summary>In the order of their first fight.</summary>
    readonly List<EnemyEncounter> _triggeredEnemyEncounters = [];

    /// <summary>From the moment the enemies wake to the end of the pause after the fight.</summary>
    bool _isFighting;

    /// <summary>Returns whether the group is beaten.</summary>
    async Task<bool> FightAsync(EnemyEncounter group, ContainerVisit visit, CancellationToken token)
    {
        // Indexes start at 1 and follow the order of first fights. A group that is fought again
        // after an escape keeps its number.
        if (!_triggeredEnemyEncounters.Contains(group))
        {
            _triggeredEnemyEncounters.Add(group);
            group.SetEnemyEncounterIndex(_triggeredEnemyEncounters.Count);
        }
        using Meanwhile noMap = Meanwhile.Hide(_ui.MapButton), fighting = Meanwhile.Set(isOn => ShowFight(isOn ? visit.Container : null));
        // Given the run's own token, which leaving with the loot cancels first, so that the fight
        // stops before the loot is collected.
        EnemyEncounter.Result result =
            await group.ResolveAsync(_characterData, _playerController, _petController.OrNull, _ui, _lootGenerator, _dungeonCts.Token);
        switch (result)
        {
            case EnemyEncounter.Result.PlayerWon:
                break;
            case EnemyEncounter.Result.PlayerEscaped:
                Stats.EscapeCountDuringLevel++;
                // The group isn't beaten and stays, which would otherwise hold up the encounters
                // after it.
                visit.ForceContinue = true;
                break;
            case EnemyEncounter.Result.PlayerLost:
                // Comes back only after a revival. The result is still a loss, so false is
                // returned and the group stays in the container.
                await _endings.DieAsync(token);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(group), result, "A fight ends with a win, a loss or an escape.");
        }
        UpdateTaskProgressAndEncounters();
        return result == EnemyEncounter.Result.PlayerWon;
    }

    /// <param name="container">Null when the fight is over.</param>
    void ShowFight(EncounterContainer? container)
    {
        // The closing call also runs when the scene is torn down in mid-fight, and the HUD and
        // camera must not be touched then.
        if (IsDestroyed)
            return;
        _isFighting = container is not null;
        _ui.SpellBook?.EnemyEncounterInRange = container;
        if (!_isFighting)
        {
            _ui.SpellBook?.TakePressed();   // what was pressed after its last tick
            _ui.SpellBook?.Refresh(_characterData.Mana);   // the spoils may have brought some
        }
        _ui.IsDungeonEscapeAllowed = container is null;
        _ui.EnemyInfo?.Refresh(_playerController, Quest, container);
        _ui.EnemyInfo?.SetButtonsEnabled(container is null);
        if (container is null)
            _cameraController.ReturnToSpringyMode();
        else
            FrameFight(container);
    }

    void FrameFight(EncounterContainer container)
    {
        // The fighters are set before the mode, so that the battle camera has them to frame from
        // its start.
        _cameraController.Fighters = container.Object.FindAll<EnemyController>();
        _cameraController.SetTrackingMode(TrackingMode.BattleCam);
    }

    void OnEnemyDeath(EnemyController enemy)
    {
        _enemies.Remove(enemy);
        // Once the run is cancelled its outcome is being booked, so later deaths no longer move
        // the task. The enemy leaves the list in either case.
        if (!_dungeonCts.IsCancellationRequested)
            UpdateTaskProgressAndEncounters();
    }
}
